import { createSlice } from '@reduxjs/toolkit';
import { ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import type { RecordId } from '#/store/schema';
import { ThunkApi } from '#/store/ThunkApi';
import type { UserReferral } from './types';

const api = new ThunkApi('userReferral');
const RAW = { withoutNormalize: true } as const;
const ALL = ENDPOINTS.USER_REFERRALS;
const ONE = `${ALL}/:id`;

export const fetchUserReferrals = api.fetch<object, UserReferral>(ALL, '', RAW);

/** Creates a referral record. @public */
export const addUserReferral = api.post<{ data: UserReferral }, UserReferral>(ALL, '', RAW);
/** Changes a referral record. @public */
export const updateUserReferral = api.put<{ id: RecordId; data: UserReferral }, UserReferral>(
  ONE,
  '',
  RAW,
);
/** Deletes a referral record. @public */
export const deleteUserReferral = api.delete<{ id: RecordId }, unknown>(ONE, '', RAW);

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
