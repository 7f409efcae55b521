import { createSlice } from '@reduxjs/toolkit';
import { DOCTOR_CHATS_ENDPOINT } from '#/store/endpoints';
import { userChannelListeners } from '#/store/realtime/userChannels';
import { registerSlice } from '#/store/registerSlice';
import type { RootState } from '#/store/state';
import { type AppDispatch, ThunkApi } from '#/store/ThunkApi';
import type { MessageBalance } from './types';

export const fetchMessageBalance = new ThunkApi('doctorChat').fetch<object, MessageBalance>(
  DOCTOR_CHATS_ENDPOINT.MESSAGES_BALANCE,
  'messageBalance',
  { withoutNormalize: true },
);

/** Empty until the server has answered. The count is never changed on the device. */
const initialState: Partial<MessageBalance> = {};

export const selectMessageBalance = registerSlice(
  createSlice({
    name: 'messageBalance',
    initialState,
    reducers: {},
    extraReducers(builder) {
      builder.addCase(fetchMessageBalance.fulfilled, (_, { payload }) => payload);
    },
  }),
);

export const getMessageCount = (state: RootState) =>
  selectMessageBalance(state).messageBalance ?? 0;

export const getIsBalanceKnown = (state: RootState) =>
  selectMessageBalance(state).messageBalance !== undefined;

function refetch(dispatch: AppDispatch) {
  dispatch(fetchMessageBalance());
}

userChannelListeners.add({
  onCreditUpdate: refetch,
  onReconnect: (dispatch) =>
    dispatch((_, getState) => {
      if (getIsBalanceKnown(getState())) refetch(dispatch);
    }),
});
