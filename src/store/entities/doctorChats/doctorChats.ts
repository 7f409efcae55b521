import { createSlice } from '@reduxjs/toolkit';
import { DOCTOR_CHATS_ENDPOINT } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';

type Country = { code: string };

/** The countries where doctor chat is offered; undefined until they have loaded. */
type DoctorChatsState = { countries?: Country[] };

const api = new ThunkApi('doctorChat');

export const fetchCommonDoctorChatCountry = api.fetch<object, Country[]>(
  DOCTOR_CHATS_ENDPOINT.COMMON_DOCTOR_CHAT_COUNTRY,
  'fetchCommonDoctorChatCountry',
  { withoutNormalize: true, fixedParams: { filter: 'doctorChat' } },
);

export const doctorChatNotifyMe = api.post<{ data: { country?: string } }, object>(
  DOCTOR_CHATS_ENDPOINT.NOTIFY_ME,
  'doctorChatNotifyMe',
  { withoutNormalize: true },
);

const slice = createSlice({
  name: 'doctorChats',
  initialState: {} as DoctorChatsState,
  reducers: {},
  extraReducers(builder) {
    builder.addCase(fetchCommonDoctorChatCountry.fulfilled, (state, { payload }) => {
      state.countries = payload;
    });
  },
});

export const selectDoctorChats = registerSlice(slice);

/** Whether her country has doctor chat; undefined while unknown. */
export const getIsDoctorChatOffered = (state: RootState) =>
  selectDoctorChats(state).countries?.some(({ code }) => code === state.auth.currentUser.country);
