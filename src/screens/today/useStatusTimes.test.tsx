import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '#/store';
import { useStatusTimes } from './useStatusTimes';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 20, 10) }));
afterEach(() => jest.useRealTimers());

const wrapper = ({ children }: PropsWithChildren) => (
  <Provider store={createStore()}>{children}</Provider>
);

test.each([
  ['runs on', 0, [0, 1, 2]],
  ['is put back by six hours', -6, [1, 1, 2]],
])('the status is checked every 15 minutes when the clock %s', async (_, hours, expected) => {
  const onTime = jest.fn();
  await renderHook(() => useStatusTimes(onTime), { wrapper });
  jest.setSystemTime(new Date(2026, 2, 20, 10 + hours));
  const counts = [];
  for (const minutes of [1, 15, 16]) {
    await act(async () => jest.advanceTimersByTime(minutes * 60_000));
    counts.push(onTime.mock.calls.length);
  }
  expect(counts).toEqual(expected);
});
