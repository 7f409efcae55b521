import type { IconName } from '#/constants/IconName';
import type { RecordId } from './RecordId';

export type DailyInsight = {
  /** Null for the card that invites the user to log more symptoms. */
  id?: RecordId | null;
  icon: IconName;
  name: string;
  content: string;
};

export type InsightGroup = { id?: RecordId | null; name: string; insights: DailyInsight[] };
