import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '#/store';
import { chooseDay, getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { useResetDateToToday } from './useResetDateToToday';

jest.mock('@react-navigation/native', () => ({
  useFocusEffect: (effect: () => void) => require('react').useEffect(effect, [effect]),
}));
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 20, 10) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['leaving a screen selects today again', undefined, '2026-03-20'],
  ['a day picked during the transition stays selected', '2026-03-16', '2026-03-16'],
])('%s', async (_, picked, expected) => {
  const store = createStore();
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>{children}</Provider>
  );
  store.dispatch(chooseDay('2026-03-18'));
  const { unmount } = await renderHook(useResetDateToToday, { wrapper });
  await unmount();
  if (picked) store.dispatch(chooseDay(picked));
  jest.runAllTimers();
  expect(getChosenDay(store.getState())).toBe(expected);
});
