import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { screenLayout } from '#/components/shared/stack/screenLayout';
import { useResetDateToToday } from '#/hooks/useResetDateToToday';
import { useAppSelector } from '#/store';

/** A picture of 30 with its name under it. */
const BAR_HEIGHT = 60;

/** What both sets of tabs have in common: while the guideline overlay is open they are hidden and stay where they are. */
export function useTabs() {
  const isOverlaid = useAppSelector((state) => state.ui.isShowGuidelineOverlay);
  const { bottom } = useSafeAreaInsets();
  useResetDateToToday();

  return {
    screenLayout,
    screenOptions: {
      headerShown: false,
      // Five names fit on a small phone only without space between them.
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
