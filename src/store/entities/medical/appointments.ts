import { createSlice } from '@reduxjs/toolkit';
import type { AppointmentBooking, AppointmentDate, AppointmentTime } from '#/records/medical';
import type { RecordId } from '#/records/RecordId';
import { MEDICAL_QUESTIONNAIRES_ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';
import { setUserQuestionnaireId } from './medicalQuestionnaires';

const MDQ_PLATFORM_APP = 1;

const api = new ThunkApi('medicalQuestionnaire');

export const bookAppointment = api.post<{ data: AppointmentBooking }, { checkoutURL?: string }>(
  MEDICAL_QUESTIONNAIRES_ENDPOINTS.BOOKING_APPOINTMENT,
  'bookAppointment',
  { withoutNormalize: true, fixedParams: { platform: MDQ_PLATFORM_APP } },
);

export const fetchMedicalBookingSlot = api.fetch<
  { medicalQuestionnareId: RecordId },
  { isSentDontSeeSlot?: boolean }
>(MEDICAL_QUESTIONNAIRES_ENDPOINTS.BOOKING_DONT_SEE_SLOT, 'fetchDontSeeSlot', {
  withoutNormalize: true,
});

export const updateMedicalBookingSlot = api.post<{ medicalQuestionnareId: RecordId }, object>(
  MEDICAL_QUESTIONNAIRES_ENDPOINTS.BOOKING_DONT_SEE_SLOT,
  'updateDontSeeSlot',
  { withoutNormalize: true },
);

/** `startTime` and `endTime` are days, both included. */
export const fetchAppointmentDates = new ThunkApi('appointmentDate').fetch<
  { startTime: string; endTime: string; userQuestionnaireId: RecordId },
  AppointmentDate[]
>(MEDICAL_QUESTIONNAIRES_ENDPOINTS.APPOINTMENT_DATE, '', { withoutNormalize: true });

export const fetchAppointmentTimes = new ThunkApi('appointmentTime').fetch<
  { date: string; userQuestionnaireId: RecordId },
  AppointmentTime[]
>(MEDICAL_QUESTIONNAIRES_ENDPOINTS.APPOINTMENT_TIME, '', { withoutNormalize: true });

type State = {
  appointmentDates: AppointmentDate[];
  times?: { date: string; timeList: AppointmentTime[] };
  isSentDontSeeSlot: boolean;
};

const initialState: State = { appointmentDates: [], isSentDontSeeSlot: false };

const listOf = <Item>(payload: Item[]) => (Array.isArray(payload) ? payload : []);

const slice = createSlice({
  name: 'appointments',
  initialState,
  reducers: {},
  extraReducers(builder) {
    builder
      // Each kind of booking has its own slots.
      .addCase(setUserQuestionnaireId, () => initialState)
      .addCase(fetchAppointmentDates.fulfilled, (state, { payload }) => {
        state.appointmentDates = listOf(payload);
      })
      .addCase(fetchAppointmentTimes.fulfilled, (state, { payload, meta }) => {
        state.times = { date: meta.arg.date, timeList: listOf(payload) };
      })
      .addCase(fetchMedicalBookingSlot.fulfilled, (state, { payload }) => {
        state.isSentDontSeeSlot = payload.isSentDontSeeSlot === true;
      });
  },
});

const selectSlice = registerSlice(slice);

export const getAppointmentDates = (state: RootState) => selectSlice(state).appointmentDates;

export const getIsSentDontSeeSlot = (state: RootState) => selectSlice(state).isSentDontSeeSlot;

/** The free slots of a day; undefined until they have been fetched. */
export function getAppointmentTimes(state: RootState, date: string) {
  const { times } = selectSlice(state);
  return times?.date === date ? times.timeList : undefined;
}
