import type { Data } from '../data';

/** What the server knows after a reset. */
export function firstData(): Data {
  return {
    minVersion: { ios: '1.0.0', android: '1.0.0' },
    accounts: [],
    sessions: [],
    activityLogs: [],
    symptomLogs: [],
    benefitLogs: [],
    medicationLogs: [],
    periods: [],
    lastId: 0,
  };
}
