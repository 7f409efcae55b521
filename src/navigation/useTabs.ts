import { useResetDateToToday } from '#/hooks/useResetDateToToday';
import { useAppSelector } from '#/store';
import { screenLayout } from './screenLayout';

/** What both sets of tabs have in common: while the guideline overlay is open they are hidden and stay where they are. */
export function useTabs() {
  const isOverlaid = useAppSelector((state) => state.ui.isShowGuidelineOverlay);
  useResetDateToToday();

  return {
    screenLayout,
    screenOptions: {
      headerShown: false,
      tabBarStyle: { display: isOverlaid ? 'none' : 'flex' },
    },
    screenListeners: {
      tabPress: (event: { preventDefault(): void }) => {
        if (isOverlaid) event.preventDefault();
      },
    },
  } as const;
}
