import { createStore } from '#/store';
import { endPeriodIntroduction, getCurrentUser, setCurrentUser } from './auth';

test('a closed period introduction stays closed although the server still reports it as due', () => {
  const { dispatch, getState } = createStore();
  const isDue = () => getCurrentUser(getState()).showPeriodOnboarding;
  const record = { id: 1, showPeriodOnboarding: true };

  dispatch(setCurrentUser({ user: record, token: 'token' }));
  expect(isDue()).toBe(true);
  dispatch(endPeriodIntroduction());
  dispatch(setCurrentUser({ user: record, token: 'token' }));
  expect(isDue()).toBe(false);
});
