import { useState } from 'react';
import type { ProtectionStatus, ProtectionStatusAnswer } from '#/records/protectionStatuses';
import { useAppSelector } from '#/store';
import { getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { getShowsPeriods } from '#/store/entities/journeys/journeys';
import {
  getMyProgress,
  getProtectionStatus,
} from '#/store/entities/protectionStatuses/protectionStatuses';
import { today } from '#/utils/dates';

export type ShownStatus = {
  day: string;
  status: ProtectionStatus;
  progress: ProtectionStatusAnswer['myProgress'];
  isAboutPeriods: boolean;
};

/** The selected day's status. Keeps the previous one until the new one has loaded. */
export function useShownStatus() {
  const day = useAppSelector(getChosenDay) ?? today();
  const status = useAppSelector(getProtectionStatus);
  const progress = useAppSelector(getMyProgress);
  const isAboutPeriods = useAppSelector(getShowsPeriods);
  const [shown, setShown] = useState<ShownStatus>();

  const isKnown = status !== undefined;
  const isShown = shown?.day === day && shown.status === status && shown.progress === progress;
  if (isKnown && !isShown) setShown({ day, status, progress, isAboutPeriods });
  return { shown, isKnown };
}
