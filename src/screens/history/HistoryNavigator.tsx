import { PageStack, type StackPages, withoutTitle } from '#/components/shared/stack/PageStack';
import { CycleHistoryScreen } from './CycleHistoryScreen';
import { EditCycleScreen } from './EditCycleScreen';

export { TelehealthHistoryScreen } from './TelehealthHistoryScreen';

const PAGES: StackPages = {
  SCREEN_CYCLE_HISTORY: { component: CycleHistoryScreen, options: { title: 'Cycle History' } },
  SCREEN_EDIT_CYCLE: { component: EditCycleScreen, options: withoutTitle },
};

export const CycleHistoryNavigator = () => <PageStack pages={PAGES} />;
