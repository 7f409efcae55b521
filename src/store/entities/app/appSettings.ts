import { createSlice } from '@reduxjs/toolkit';
import { ENDPOINTS } from '#/store/endpoints';
import { ThunkApi } from '#/store/ThunkApi';

/** What the server asks of the app; empty until it has been fetched. */
export type AppSettings = {
  appVersion?: { ios?: { minVersion?: string }; android?: { minVersion?: string } };
};

export type AppSettingsState = { data: AppSettings };

export const fetchAppSettings = new ThunkApi('appSetting').fetchOne<object, AppSettings>(
  ENDPOINTS.APP_SETTINGS,
  '',
  { withoutNormalize: true },
);

const slice = createSlice({
  name: 'appSettings',
  initialState: { data: {} } as AppSettingsState,
  reducers: {},
  extraReducers(builder) {
    builder.addCase(fetchAppSettings.fulfilled, (state, { payload }) => {
      state.data = payload;
    });
  },
});

export const appSettingsReducer = slice.reducer;
