import { createSelector } from '@reduxjs/toolkit';
import { APPOINTMENT_STATUSES } from '#/constants/employer';
import type { AppointmentStatus, NfwAppointment } from '#/records/employer';
import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { addIdsToSources, upsertManyMutably } from '#/store/sources';
import { type PageArgs, ThunkApi } from '#/store/ThunkApi';

const PATH = ENDPOINTS.NFW_APPOINTMENTS;
const NEXT_COUNT = 3;

const schema = createSchema<NfwAppointment>('nfwAppointments');
const api = new ThunkApi('nfwAppointment', schema);

/** Each status has its own list, so that none is ever shown under another's name. */
export const fetchNfwAppointments = api.fetch<
  PageArgs & {
    type: AppointmentStatus;
    source: AppointmentStatus;
  }
>(`${PATH}/:type`);

export const fetchNextAppointments = api.fetch(`${PATH}/:type`, 'next', {
  fixedParams: { source: 'next', type: 'upcoming', limit: NEXT_COUNT },
});

// No screen sends these yet.
export const addNfwAppointment = api.post<{ data: Partial<NfwAppointment> }>(PATH);
export const updateNfwAppointment = api.put<{ id: number; data: Partial<NfwAppointment> }>(
  `${PATH}/:id`,
);
export const deleteNfwAppointment = api.delete<{ id: number }>(`${PATH}/:id`);

export const appointmentLists = createFamily({
  key: 'nfwAppointments',
  schema,
  sources: ['next', ...APPOINTMENT_STATUSES],
  storedFrom: [
    fetchNfwAppointments,
    fetchNextAppointments,
    addNfwAppointment,
    updateNfwAppointment,
  ],
  removedBy: [deleteNfwAppointment],
  merge: upsertManyMutably,
  extraReducers(builder) {
    builder.addCase(addNfwAppointment.fulfilled, (state, { payload }) => {
      addIdsToSources(state, payload.normalized.result, 'upcoming');
    });
  },
}).lists;

export const getAllUpcomingAppointments = appointmentLists.next;

export const get3UpcomingAppointments = createSelector([getAllUpcomingAppointments], ({ data }) =>
  data.slice(0, NEXT_COUNT),
);
