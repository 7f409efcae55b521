import { combineSlices, type Reducer, type Store } from '@reduxjs/toolkit';
import { tabMemory } from '#/platform/tabMemory';
import { USER_LOGOUT } from './signOut';
import type { RootState } from './state';

/** The reducers of all slices whose modules have run so far. */
export const registeredSlices = combineSlices();

type Registrable<State> = {
  reducerPath: string;
  reducer: Reducer<State>;
  getInitialState(): State;
};

let readState: (() => RootState) | undefined;

/** In a browser, a reload of the tab keeps what the signed-in user has entered. */
export function keepOverReload({ getState }: Store<RootState>) {
  readState = getState;
  tabMemory.keep('userId', () => getState().auth.currentUser.id || undefined);
}

function restoreAfterReload<State>(slice: Registrable<State>): Registrable<State> {
  const { reducerPath, reducer } = slice;
  const saved = tabMemory.get(reducerPath);
  tabMemory.keep(reducerPath, () => readState && Reflect.get(readState(), reducerPath));
  if (!saved) return slice;
  // The reload may have brought a new version, with new fields.
  const restored = { ...slice.getInitialState(), ...saved };
  return {
    reducerPath,
    getInitialState: () => restored,
    reducer: (state, action) =>
      reducer(action.type === USER_LOGOUT ? state : (state ?? restored), action),
  };
}

/**
 * Adds a slice to the store and returns the selector of its state. A module can first run during
 * a render, so nothing is dispatched: until the next action the selector returns the initial state.
 */
export function registerSlice<State>(
  given: Registrable<State>,
  { survivesReload = false }: { survivesReload?: boolean } = {},
) {
  const slice = survivesReload ? restoreAfterReload(given) : given;
  // First, as this can load modules that register slices: during `inject` those would get lost.
  const initialState = slice.getInitialState();
  registeredSlices.inject(slice);
  return (state: RootState): State => Reflect.get(state, slice.reducerPath) ?? initialState;
}
