import { NAVIGATORS } from '#/navigation/routes';
import { open, phoneTest } from '../phone/driver';

phoneTest('opens every set-up question', 'invited@nolu.test', async () => {
  // The last route saves the answers.
  for (const route of NAVIGATORS.STACK_PERIOD_INTRODUCTION.slice(0, -1)) await open(route);
});
