import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '#/store';
import { usePagedList } from './usePagedList';
import { useReturn } from './useReturn';

jest.mock('./useReturn', () => ({ useReturn: jest.fn() }));

const wrapper = ({ children }: PropsWithChildren) => (
  <Provider store={createStore()}>{children}</Provider>
);

test.each([
  ['a fresh list', 30, 0],
  ['an old list', 90, 1],
  ['a list from before a fast clock was put right', -3600, 1],
])('on return, %s is updated as needed', async (_, ageSeconds, updates) => {
  const request = Object.assign(
    jest.fn(() => async () => ({})),
    { typePrefix: 'list' },
  );
  const source = { lastRequestAt: Date.now() / 1000 - ageSeconds };
  await renderHook(() => usePagedList(request, {}, source), { wrapper });
  request.mockClear();
  jest.mocked(useReturn).mock.lastCall?.[0]();
  expect(request).toHaveBeenCalledTimes(updates);
});
