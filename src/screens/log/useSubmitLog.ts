import { useEffect, useRef, useState } from 'react';
import { isPeriodCode } from '#/constants/activityLogs';
import { MESSAGES } from '#/constants/messages';
import { TRACK_VALUES } from '#/constants/trackers';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useDraftId } from '#/hooks/useDraftId';
import { useNotification } from '#/hooks/useNotification';
import type { ActionButton } from '#/records/actionPlans';
import type { LogNotice, NewActivityLog } from '#/records/activityLogs';
import { useAppDispatch, useAppSelector } from '#/store';
import { checkNotificationOnSubmit } from '#/store/entities/activityLogs/activityLogs';
import { getIsPeriodView } from '#/store/entities/journeys/journeys';
import { getTracksBoth } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { showPeriodView } from '#/store/tracking/showPeriodView';
import { type ActivityForm, selectedCodes, toLog } from './activityForm';
import type { LogTabProps } from './LogTabProps';
import { rememberLogSheet } from './rememberLogSheet';
import { useAddLog } from './useAddLog';

/** Checks a log with the server, which may return notices to confirm, then saves it. */
export function useSubmitLog(form: ActivityForm, { day, markUnsent, onSaved }: LogTabProps) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const addLog = useAddLog();
  const draftId = useDraftId(form.chosen === undefined);
  const method = useContMethodKey();
  const hasBoth = useAppSelector(getTracksBoth);
  const isPeriodView = useAppSelector(getIsPeriodView);
  const [notices, setNotices] = useState<readonly LogNotice[]>([]);
  // From a notice after the save, she can return to the form.
  const [savedForm, setSavedForm] = useState<ActivityForm>();
  // She may answer a notice hours later, which must not change the log's time.
  const submitted = useRef<NewActivityLog>(undefined);
  useEffect(() => (form.chosen && form !== savedForm ? markUnsent() : undefined));

  /** Resolves to whether it was saved. Users who track both are switched to the log's view. */
  async function save(answers: ActionButton['params'] = {}) {
    const log = submitted.current;
    if (!log) return false;
    const isPeriod = isPeriodCode(log.value);
    if (hasBoth && isPeriod !== isPeriodView) dispatch(showPeriodView(isPeriod));
    const isSaved = await addLog(
      { ...log, ...answers, isNewPack: answers.isNewPack || log.isNewPack },
      {
        // Another flow replaces one that has arrived after all, but another activity is a log of its own.
        draftId: `${draftId} ${isPeriod ? TRACK_VALUES.PERIOD : log.value}`,
        methodKey: hasBoth && isPeriod ? TRACK_VALUES.PERIOD : undefined,
      },
    );
    if (isSaved) setSavedForm(form);
    return isSaved;
  }

  async function submit() {
    const isSheetOpen = rememberLogSheet();
    const log = toLog(form, day, method);
    if (!log) return addMessage(MESSAGES.ActivityTab.newPackAlone);
    submitted.current = log;
    const data = { selectedOptions: selectedCodes(form, method), activityAt: log.activityAt };
    const checked = await dispatch(checkNotificationOnSubmit({ data }));
    if (!requestOK(checked, checkNotificationOnSubmit)) return;
    if (!checked.payload.length) {
      if (await save()) onSaved();
    } else if (isSheetOpen()) setNotices(checked.payload);
    else addMessage(MESSAGES.ActivityTab.notSaved);
  }

  return { submit, save, notices, closeNotices: () => setNotices([]) };
}
