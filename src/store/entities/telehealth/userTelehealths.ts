import { createSlice } from '@reduxjs/toolkit';
import { ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import type { RecordId } from '#/store/schema';
import { ThunkApi } from '#/store/ThunkApi';

/** How she joined telehealth; empty until she has. */
export type UserTelehealth = {
  id?: RecordId;
  isChecked?: boolean;
  countryCode?: string;
  dayOfBirth?: string;
};

type UserTelehealthsState = { data: UserTelehealth };

export const fetchUserTelehealths = new ThunkApi('userTelehealth').fetchOne<object, UserTelehealth>(
  ENDPOINTS.USER_TELEHEALTHS,
  '',
  { withoutNormalize: true },
);

const slice = createSlice({
  name: 'userTelehealths',
  initialState: { data: {} } as UserTelehealthsState,
  reducers: {},
  extraReducers(builder) {
    builder.addCase(fetchUserTelehealths.fulfilled, (state, { payload }) => {
      state.data = payload;
    });
  },
});

export const selectUserTelehealths = registerSlice(slice);
