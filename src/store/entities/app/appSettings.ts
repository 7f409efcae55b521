import { createSlice } from '@reduxjs/toolkit';
import type { AppSettings } from '#/records/app';
import { ENDPOINTS } from '#/store/endpoints';
import type { AppSettingsState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';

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
