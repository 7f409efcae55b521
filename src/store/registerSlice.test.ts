import { createSlice } from '@reduxjs/toolkit';
import { createStore } from '.';
import { registerSlice } from './registerSlice';
import type { RootState } from './state';

test('a slice whose reducer loads the module of another slice leaves both in the store', () => {
  const loaded = createSlice({
    name: 'loaded',
    initialState: { count: 0 },
    reducers: {
      add: (state) => ({ count: state.count + 1 }),
    },
  });
  let selectLoaded: ((state: RootState) => { count: number }) | undefined;
  const loading = createSlice({
    name: 'loading',
    initialState: {},
    reducers: {},
    extraReducers: () => {
      selectLoaded ??= registerSlice(loaded);
    },
  });
  const { dispatch, getState } = createStore();
  registerSlice(loading);
  dispatch(loaded.actions.add());
  expect(selectLoaded?.(getState())).toEqual({ count: 1 });
});
