import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tabScreenLayout } from '#/components/shared/stack/screenLayout';
import { useResetDateToToday } from '#/hooks/useResetDateToToday';
import { useAppSelector } from '#/store';

/** A 30-point icon with its label below. */
const BAR_HEIGHT = 60;

/** Props for both tab navigators. While the guideline overlay is open, the bar is hidden and ignores presses. */
export function useTabs() {
  const isOverlaid = useAppSelector((state) => state.ui.isShowGuidelineOverlay);
  const { bottom } = useSafeAreaInsets();
  useResetDateToToday();

  return {
    screenLayout: tabScreenLayout,
    screenOptions: {
      headerShown: false,
      // Five labels fit on a small phone only without padding.
      tabBarItemStyle: { paddingHorizontal: 0 },
      tabBarStyle: { display: isOverlaid ? 'none' : 'flex', height: BAR_HEIGHT + bottom },
    },
    screenListeners: {
      tabPress: (event: { preventDefault(): void }) => {
        if (isOverlaid) event.preventDefault();
      },
    },
  } as const;
}
