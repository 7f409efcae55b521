import { store } from '#/store';
import { setDateLogAt } from '#/store/entities/activityLogs/activityLogs';
import {
  fetchProtectionStatusByDate,
  fetchProtectionStatuses,
  getProtectionStatus,
} from './protectionStatuses';
import type { ProtectionStatus } from './types';

const PAST_DAY = '2026-03-02';
const TODAY: ProtectionStatus = { upperStatus: 'Pill taken', status: { value: 'PROTECTED' } };
const MISSED: ProtectionStatus = { status: { value: 'NOT_PROTECTED' } };

test.each<[string, ProtectionStatus, ProtectionStatus]>([
  [
    'a headline alone replaces the one of today',
    { upperStatus: 'Day 2' },
    { ...TODAY, upperStatus: 'Day 2' },
  ],
  ['a status without a headline is shown as it is', MISSED, MISSED],
])('on another day, %s', (_, protectionStatus, expected) => {
  const { dispatch, getState } = store;
  dispatch(setDateLogAt(PAST_DAY));
  dispatch(fetchProtectionStatuses.fulfilled({ protectionStatus: TODAY }, '1', {}));
  dispatch(fetchProtectionStatusByDate.fulfilled({ protectionStatus }, '2', { date: PAST_DAY }));
  expect(getProtectionStatus(getState())).toEqual(expected);
});
