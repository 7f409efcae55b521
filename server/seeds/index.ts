import { clock } from '../clock';
import type { Data } from '../data';
import { seedAccounts } from './accounts';
import { seedTracking } from './tracking';

/** What the server knows after a reset. */
export async function firstData(): Promise<Data> {
  const data: Data = {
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
  seedTracking(data, clock.now());
  return data;
}
