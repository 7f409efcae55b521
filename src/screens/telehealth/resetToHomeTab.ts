import { resetMainStack } from '#/routing/navigate';

/** Names the tab, because a demo account's tabs would open on Telehealth again. */
export const resetToHomeTab = () =>
  resetMainStack([{ name: 'BOTTOM_TAB_MAIN', state: { routes: [{ name: 'STACK_HOME' }] } }]);
