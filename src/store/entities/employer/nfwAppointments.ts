import { createSelector } from '@reduxjs/toolkit';
import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { upsertManyMutably } from '#/store/sources';
import { ThunkApi } from '#/store/ThunkApi';
import type { AppointmentStatus, NfwAppointment } from './types';

const NEXT_COUNT = 3;

const schema = createSchema<NfwAppointment>('nfwAppointments');
const api = new ThunkApi('nfwAppointment', schema);

/** Each status has its own list, so that none is ever shown under another's name. */
export const fetchNfwAppointments = api.fetch<{
  type: AppointmentStatus;
  source: AppointmentStatus;
  page: number;
  isLoadMore: boolean;
}>(ENDPOINTS.NFW_APPOINTMENTS);

export const fetchNextAppointments = api.fetch(ENDPOINTS.NFW_APPOINTMENTS, 'next', {
  fixedParams: { source: 'next', type: 'upcoming', limit: NEXT_COUNT },
});

export const appointmentLists = createFamily({
  key: 'nfwAppointments',
  schema,
  sources: ['next', 'upcoming', 'past', 'cancelled'],
  storedFrom: [fetchNfwAppointments, fetchNextAppointments],
  merge: upsertManyMutably,
}).lists;

export const get3UpcomingAppointments = createSelector([appointmentLists.next], ({ data }) =>
  data.slice(0, NEXT_COUNT),
);
