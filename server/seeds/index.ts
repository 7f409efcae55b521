import type { Data } from '../data';
import { seedAccounts } from './accounts';

/** What the server knows after a reset. */
export async function firstData(): Promise<Data> {
  return {
    minVersion: { ios: '1.0.0', android: '1.0.0' },
    accounts: await seedAccounts(),
    sessions: [],
    methodUses: [],
    activityLogs: [],
    symptomLogs: [],
    benefitLogs: [],
    medicationLogs: [],
    periods: [],
    orders: [],
    lastId: 0,
    links: [],
    devices: [],
  };
}
