import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MessageBalance } from '#/records/doctorChats';
import { DOCTOR_CHATS_ENDPOINT } from '#/store/endpoints';
import { userChannelListeners } from '#/store/realtime/userChannels';
import { registerSlice } from '#/store/registerSlice';
import type { RootState } from '#/store/state';
import { type AppDispatch, ThunkApi } from '#/store/ThunkApi';

export const fetchMessageBalance = new ThunkApi('doctorChat').fetch<object, MessageBalance>(
  DOCTOR_CHATS_ENDPOINT.MESSAGES_BALANCE,
  'messageBalance',
  { withoutNormalize: true },
);

/** Empty until the server has answered. A send does not change it: the balance is fetched again. */
const initialState: Partial<MessageBalance> = {};

const slice = createSlice({
  name: 'messageBalance',
  initialState,
  reducers: {
    setMessageBalance(state, { payload }: PayloadAction<number>) {
      state.messageBalance = payload;
    },
  },
  extraReducers(builder) {
    builder.addCase(fetchMessageBalance.fulfilled, (_, { payload }) => ({
      ...payload,
      // Some servers write it as text.
      messageBalance: payload.messageBalance && Number(payload.messageBalance),
    }));
  },
});

/** Sets the count alone, until the next response replaces it. No screen does yet. */
export const setMessageBalance = slice.actions.setMessageBalance;
export const selectMessageBalance = registerSlice(slice);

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
