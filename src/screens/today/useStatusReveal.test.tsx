import { act, renderHook } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';
import { store } from '#/store';
import type { ShownStatus } from './useShownStatus';
import { useStatusReveal } from './useStatusReveal';

const withHeadline = (upperStatus: string): ShownStatus => ({
  day: '2026-03-20',
  status: { upperStatus },
  progress: undefined,
  isAboutPeriods: false,
});

test('the ring is drawn again if the status changes while it is being drawn', () => {
  jest.useFakeTimers();
  // Elsewhere the animation runs outside JavaScript.
  jest.replaceProperty(Platform, 'OS', 'web');
  const { result, rerender } = renderHook(useStatusReveal, {
    initialProps: withHeadline('Pill due today'),
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  let drawn = 1;
  result.current.addListener(({ value }) => {
    drawn = value;
  });

  rerender(withHeadline('Pill taken'));
  act(() => jest.advanceTimersByTime(500));
  expect(drawn).toBeLessThan(1);
  rerender(withHeadline('Pill due today'));
  act(() => jest.advanceTimersByTime(2_000));
  expect(drawn).toBe(1);
});
