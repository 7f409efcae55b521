import type { IconName } from '#/constants/IconName';

/** A symptom or a benefit. `type` is its group on the log sheet. */
export type LoggableItem = { id: number; name: string; icon: IconName; type: string };

/** A symptom or a benefit as the user's method offers it. A record has one of the two fields. */
export type MethodItem = {
  id: number;
  isHidden: boolean;
  symptom?: LoggableItem;
  benefit?: LoggableItem;
};

export type VisibilityChange = { isHidden: boolean } & (
  | { contraceptiveMethodSymptomId: number }
  | { contraceptiveMethodBenefitId: number }
);

type ItemLog = { contraceptiveMethodKey: string; activityAt: string };
export type NewSymptomLogs = ItemLog & { symptomIds: number[] };
export type NewBenefitLogs = ItemLog & { benefitIds: number[] };
