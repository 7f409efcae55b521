/** Stored records for tests, as the app saves them. */

import type { Records } from './records';

type Log = Records['logs'][number];
type Use = Records['uses'][number];

export const logRecord = (
  log: Pick<Log, 'value' | 'contraceptiveMethodKey' | 'activityAt' | 'zone'> & Partial<Log>,
): Log => ({
  id: 1,
  accountId: 1,
  updatedAt: log.activityAt,
  notedAt: null,
  isNewPack: false,
  isFirstDayPeriod: null,
  isUlipristal: null,
  isNewOne: null,
  isPlacebo: false,
  duration: 0,
  note: '',
  measures: [],
  isFromCheckIn: false,
  ...log,
});

export const settingRecord = (
  use: Pick<Use, 'method' | 'savedAt' | 'dailyAt' | 'zone'> & Partial<Use>,
): Use => ({
  id: 1,
  accountId: 1,
  pattern: null,
  startDate: null,
  duration: use.method === 'INJECTION' ? 3 : null,
  isHormonal: true,
  ...use,
});
