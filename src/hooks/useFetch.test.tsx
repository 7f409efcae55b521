import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '#/store';
import { ThunkApi } from '#/store/ThunkApi';
import { useFetch } from './useFetch';

type Args = { id: number } | undefined;
type Pending = { url: string; succeed: () => void; fail: () => void };

const sent: Pending[] = [];
const fetchRecord = new ThunkApi('record').fetchOne<{ id: number }, object>('/records', '', {
  withoutNormalize: true,
  send: ({ url }) =>
    new Promise((resolve, reject) => {
      sent.push({ url, succeed: () => resolve({}), fail: () => reject(new Error('Down')) });
    }),
});

const LOADING = { isLoading: true, hasFailed: false };
const LOADED = { isLoading: false, hasFailed: false };
const FAILED = { isLoading: false, hasFailed: true };

async function open(args: Args) {
  sent.length = 0;
  const store = createStore();
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>{children}</Provider>
  );
  const { result, rerender } = await renderHook((props: Args) => useFetch(fetchRecord, props), {
    wrapper,
    initialProps: args,
  });
  return {
    state: () => result.current,
    change: (next: Args) => rerender(next),
    retry: () => act(async () => result.current.retry()),
    end: (index: number, outcome: 'succeed' | 'fail') => act(async () => sent[index]?.[outcome]()),
  };
}

test('a failure offers a retry, which shows the loading state again', async () => {
  const { state, end, retry } = await open({ id: 1 });
  expect(state()).toMatchObject(LOADING);
  await end(0, 'fail');
  expect(state()).toMatchObject(FAILED);
  await retry();
  expect(state()).toMatchObject(LOADING);
  await end(1, 'succeed');
  expect(state()).toMatchObject(LOADED);
});

test('only the response for the current arguments counts', async () => {
  const { state, change, end } = await open({ id: 1 });
  await change({ id: 1 });
  await change({ id: 2 });
  expect(sent.map(({ url }) => url)).toEqual(['/records?id=1', '/records?id=2']);
  await end(0, 'fail');
  expect(state()).toMatchObject(LOADING);
  await end(1, 'succeed');
  expect(state()).toMatchObject(LOADED);
});

test('nothing is sent or loading without arguments, and their return sends again', async () => {
  const { state, change, end } = await open({ id: 1 });
  await end(0, 'fail');
  await change(undefined);
  expect(state()).toMatchObject(LOADED);
  await change({ id: 1 });
  expect(state()).toMatchObject(LOADING);
  expect(sent).toHaveLength(2);
});
