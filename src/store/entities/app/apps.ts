import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The label of the running over-the-air update: the only state that survives sign-out. */
export type AppsState = { codepushBuildVer?: string };

/** Formats an update label for the version string: "v12" becomes "cp.12". */
export const formatCodepushLabel = (label: string) => label.replace('v', 'cp.');

const slice = createSlice({
  name: 'apps',
  initialState: {} as AppsState,
  reducers: {
    setCodepushLabel(state, { payload }: PayloadAction<{ label?: string }>) {
      state.codepushBuildVer = payload.label && formatCodepushLabel(payload.label);
    },
  },
});

export const { setCodepushLabel } = slice.actions;
export const appsReducer = slice.reducer;
