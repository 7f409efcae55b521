import { createSlice } from '@reduxjs/toolkit';
import { DOCTOR_CHATS_ENDPOINT } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import { ThunkApi } from '#/store/ThunkApi';

type Country = { code: string };

/** The countries where doctor chat is offered. */
type DoctorChatsState = { countries: Country[] };

export const fetchCommonDoctorChatCountry = new ThunkApi('doctorChat').fetch<object, Country[]>(
  DOCTOR_CHATS_ENDPOINT.COMMON_DOCTOR_CHAT_COUNTRY,
  'fetchCommonDoctorChatCountry',
  { withoutNormalize: true, fixedParams: { filter: 'doctorChat' } },
);

const slice = createSlice({
  name: 'doctorChats',
  initialState: { countries: [] } as DoctorChatsState,
  reducers: {},
  extraReducers(builder) {
    builder.addCase(fetchCommonDoctorChatCountry.fulfilled, (state, { payload }) => {
      state.countries = payload;
    });
  },
});

export const selectDoctorChats = registerSlice(slice);
