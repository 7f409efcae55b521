import { useState } from 'react';
import { MESSAGES } from '#/constants/messages';
import { TRACK_VALUES } from '#/constants/trackers';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useDraftId } from '#/hooks/useDraftId';
import { useNotification } from '#/hooks/useNotification';
import { useAppDispatch, useAppSelector } from '#/store';
import type { ActionButton } from '#/store/entities/actionPlans/types';
import { checkNotificationOnSubmit } from '#/store/entities/activityLogs/activityLogs';
import type { LogNotice } from '#/store/entities/activityLogs/types';
import { getIsPeriodView } from '#/store/entities/journeys/journeys';
import { getTracksBoth } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { showPeriodView } from '#/store/tracking/showPeriodView';
import { hideLogModal } from '#/store/ui';
import { type ActivityForm, isOfPeriod, selectedCodes, toLog } from './activityForm';
import { rememberLogSheet } from './rememberLogSheet';
import { useAddLog } from './useAddLog';

/** Checks a log with the server, which may return notices to confirm, then saves it. */
export function useSubmitLog(form: ActivityForm, day: string) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const addLog = useAddLog();
  const draftId = useDraftId(form.chosen === undefined);
  const method = useContMethodKey();
  const hasBoth = useAppSelector(getTracksBoth);
  const isPeriodView = useAppSelector(getIsPeriodView);
  const [notices, setNotices] = useState<readonly LogNotice[]>([]);

  /** Resolves to whether it was saved. Users who track both are switched to the log's view. */
  async function save(answers: ActionButton['params'] = {}) {
    const log = toLog(form, day, method);
    if (!log) return false;
    const isPeriod = isOfPeriod(form);
    if (hasBoth && isPeriod !== isPeriodView) dispatch(showPeriodView(isPeriod));
    return addLog(
      { ...log, ...answers, isNewPack: answers.isNewPack || log.isNewPack },
      { draftId, methodKey: hasBoth && isPeriod ? TRACK_VALUES.PERIOD : undefined },
    );
  }

  async function submit() {
    const isSheetOpen = rememberLogSheet();
    const log = toLog(form, day, method);
    if (!log) return addMessage(MESSAGES.ActivityTab.newPackAlone);
    const data = { selectedOptions: selectedCodes(form, method), activityAt: log.activityAt };
    const checked = await dispatch(checkNotificationOnSubmit({ data }));
    if (!requestOK(checked, checkNotificationOnSubmit)) return;
    if (!checked.payload.length) {
      if ((await save()) && isSheetOpen()) dispatch(hideLogModal());
    } else if (isSheetOpen()) setNotices(checked.payload);
    else addMessage(MESSAGES.ActivityTab.notSaved);
  }

  return { submit, save, notices, closeNotices: () => setNotices([]) };
}
