import type { ProtectionStatus } from '#/records/protectionStatuses';
import { store } from '#/store';
import { setDateLogAt } from '#/store/entities/activityLogs/activityLogs';
import { today } from '#/utils/dates';
import {
  fetchProtectionStatusByDate,
  fetchProtectionStatuses,
  getProtectionStatus,
} from './protectionStatuses';

const PAST_DAY = '2026-03-02';
const TODAY: ProtectionStatus = { upperStatus: 'Pill taken', status: { value: 'PROTECTED' } };
const MISSED: ProtectionStatus = { status: { value: 'NOT_PROTECTED' } };
const HEADLINE: ProtectionStatus = { upperStatus: 'Day 2' };

test.each<[string, string, ProtectionStatus, ProtectionStatus]>([
  ['a headline alone replaces the one of today', today(), HEADLINE, { ...TODAY, ...HEADLINE }],
  [
    'a headline alone leaves another day without a verdict',
    PAST_DAY,
    HEADLINE,
    { ...HEADLINE, status: { value: 'NONE', hideLabel: true } },
  ],
  ['a status without a headline is shown as it is', PAST_DAY, MISSED, MISSED],
])('%s', (_, date, protectionStatus, expected) => {
  const { dispatch, getState } = store;
  dispatch(setDateLogAt(date));
  dispatch(fetchProtectionStatuses.fulfilled({ protectionStatus: TODAY }, '1', {}));
  dispatch(fetchProtectionStatusByDate.fulfilled({ protectionStatus }, '2', { date }));
  expect(getProtectionStatus(getState())).toEqual(expected);
});
