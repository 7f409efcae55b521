import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The label of the running over-the-air update: the one thing that outlives a sign-out. */
export type AppsState = { codepushBuildVer?: string };

const slice = createSlice({
  name: 'apps',
  initialState: {} as AppsState,
  reducers: {
    setCodepushLabel(state, { payload }: PayloadAction<{ label?: string }>) {
      state.codepushBuildVer = payload.label?.replace('v', 'cp.');
    },
  },
});

export const { setCodepushLabel } = slice.actions;
export const appsReducer = slice.reducer;
