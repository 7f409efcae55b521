import { refreshRegistry } from './refreshRegistry';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  refreshRegistry.forgetAll();
  jest.useRealTimers();
});

test('a burst of changes reloads once, and once more on focus', () => {
  const first = jest.fn();
  const second = jest.fn();
  refreshRegistry.setActions('REFRESH_JOURNEYS', [first]);
  refreshRegistry.setActions('REFRESH_JOURNEYS', [second]);
  jest.runAllTimers();
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledTimes(1);

  expect(refreshRegistry.shouldUpdate('REFRESH_JOURNEYS')).toBe(true);
  refreshRegistry.fire('REFRESH_JOURNEYS');
  refreshRegistry.fire('REFRESH_JOURNEYS');
  expect(second).toHaveBeenCalledTimes(2);
  expect(refreshRegistry.shouldUpdate('REFRESH_JOURNEYS')).toBe(false);
});

test('focus before the delay reloads at once, and only once', () => {
  const changed = jest.fn();
  const always = jest.fn();
  refreshRegistry.setPersistedActions('TELEHEALTH_HOME', [always]);
  refreshRegistry.setActions('TELEHEALTH_HOME', [changed]);
  refreshRegistry.fire('TELEHEALTH_HOME');
  jest.runAllTimers();
  expect(changed).toHaveBeenCalledTimes(1);
  expect(always).toHaveBeenCalledTimes(1);
});

test('sign-out cancels pending reloads', () => {
  const reload = jest.fn();
  refreshRegistry.setActions('REFRESH_JOURNEYS', [reload]);
  refreshRegistry.forgetAll();
  jest.runAllTimers();
  refreshRegistry.fire('REFRESH_JOURNEYS');
  expect(reload).not.toHaveBeenCalled();
});

test('a reload that fails does not keep the others from running', () => {
  const next = jest.fn();
  const failing = () => {
    throw new Error('Not now');
  };
  refreshRegistry.setActions('REFRESH_JOURNEYS', [failing, next]);
  refreshRegistry.fire('REFRESH_JOURNEYS');
  expect(next).toHaveBeenCalledTimes(1);
});
