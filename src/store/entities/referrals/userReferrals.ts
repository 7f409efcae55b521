import { createSlice } from '@reduxjs/toolkit';
import type { UserReferral } from '#/records/referrals';
import { ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import { ThunkApi } from '#/store/ThunkApi';

export const fetchUserReferrals = new ThunkApi('userReferral').fetch<object, UserReferral>(
  ENDPOINTS.USER_REFERRALS,
  '',
  { withoutNormalize: true },
);

const initialState: { data: UserReferral } = { data: {} };

export const selectUserReferrals = registerSlice(
  createSlice({
    name: 'userReferrals',
    initialState,
    reducers: {},
    extraReducers(builder) {
      builder.addCase(fetchUserReferrals.fulfilled, (state, { payload }) => {
        state.data = payload;
      });
    },
  }),
);
