import { combineSlices, type Reducer } from '@reduxjs/toolkit';
import type { RootState } from './state';

/** The reducers of all slices whose modules have run so far. */
export const registeredSlices = combineSlices();

type Registrable<State> = {
  reducerPath: string;
  reducer: Reducer<State>;
  getInitialState(): State;
};

/**
 * Adds a slice to the store and returns the selector of its state. A module can first run during
 * a render, so nothing is dispatched: until the next action the selector returns the initial state.
 */
export function registerSlice<State>(slice: Registrable<State>) {
  registeredSlices.inject(slice);
  const initialState = slice.getInitialState();
  return (state: RootState): State => Reflect.get(state, slice.reducerPath) ?? initialState;
}
