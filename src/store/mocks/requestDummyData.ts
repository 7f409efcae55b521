import { community } from './community';
import { medicalQuestionnaire } from './medicalQuestionnaire';
import { medications } from './medications';
import { nfwInsightCategories, nfwInsights } from './nfwInsights';
import { reminder } from './reminder';
import type { SampleSet } from './SampleSet';
import { wcOrders } from './wcOrders';

const REGISTRY: SampleSet = {
  ...medications,
  ...wcOrders,
  ...community,
  ...medicalQuestionnaire,
  ...reminder,
  ...nfwInsights,
  ...nfwInsightCategories,
};

/** Answers a request from the sample data, whatever its query. Without a sample, `data` is absent. */
export async function requestDummyData({ method, url }: { method: string; url: string }) {
  const key = url.replace(/\?.*/s, '');
  // One sample reminder serves every notification.
  const entry = REGISTRY[key] ?? REGISTRY[key.replace(/\d+$/, ':notificationId')];
  return { data: entry?.[method.toLowerCase()], message: '', status: '200' };
}
