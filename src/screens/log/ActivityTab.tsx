import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '#/components/elements/Button';
import { InputDate } from '#/components/elements/InputDate';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { AL_PLAN_B } from '#/constants/activityLogs';
import { MESSAGES } from '#/constants/messages';
import { CONTRACEPTIVE_METHOD_INFO } from '#/constants/methods';
import { TRACK_VALUES } from '#/constants/trackers';
import { useBusy } from '#/hooks/useBusy';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useNotification } from '#/hooks/useNotification';
import { useAppDispatch, useAppSelector } from '#/store';
import { checkNotificationOnSubmit } from '#/store/entities/activityLogs/activityLogs';
import type { LogNotice } from '#/store/entities/activityLogs/types';
import { getIsPeriodView } from '#/store/entities/journeys/journeys';
import {
  getCurrentUser,
  getLogActivityIcons,
  getPeriodLogActivityIcons,
} from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { showPeriodView } from '#/store/tracking/journeyReads';
import { hideLogModal } from '#/store/ui';
import {
  asksDuration,
  asksFirstDay,
  choose,
  createForm,
  isOfPeriod,
  isRemoval,
  selectedCodes,
  toLog,
} from './activityForm';
import { FirstDayQuestion } from './FirstDayQuestion';
import { HealthLogs } from './HealthLogs';
import { LogIcons } from './LogIcons';
import { LogNotificationModal } from './LogNotificationModal';
import { OtherActions } from './OtherActions';
import { RecentLogs } from './RecentLogs';
import { TabViewLayout } from './TabViewLayout';
import { TimeChoice } from './TimeChoice';
import { useAddLog } from './useAddLog';

/** What she did for her method, or how heavy her period is, and when. */
export function ActivityTab({ day }: { day: string }) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const addLog = useAddLog();
  const { isBusy, run } = useBusy();
  const [form, setForm] = useState(() => createForm(day));
  const [notices, setNotices] = useState<readonly LogNotice[]>([]);

  const method = useContMethodKey() ?? 'INJECTION';
  const { userAnswer } = useAppSelector(getCurrentUser);
  const { autofill, hasPeriodTracker } = userAnswer?.data ?? {};
  const methodIcons = useAppSelector(getLogActivityIcons);
  const periodIcons = useAppSelector(getPeriodLogActivityIcons);
  const isPeriodView = useAppSelector(getIsPeriodView);

  const isPeriodTracker = method === TRACK_VALUES.PERIOD;
  const info = CONTRACEPTIVE_METHOD_INFO[method] ?? {};
  const selected = selectedCodes(form, method);
  const onChoose = (code: string | undefined) => setForm(choose(form, code));

  async function save({ isNewPack = false } = {}) {
    const log = toLog(form, day, method);
    if (!log) return false;
    const isPeriod = isOfPeriod(form);
    if (hasPeriodTracker && isPeriod !== isPeriodView) dispatch(showPeriodView(isPeriod));
    return addLog(
      { ...log, isNewPack: isNewPack || log.isNewPack },
      { methodKey: hasPeriodTracker && isPeriod ? TRACK_VALUES.PERIOD : undefined },
    );
  }

  async function submit() {
    const log = toLog(form, day, method);
    if (!log) return addMessage(MESSAGES.ActivityTab.newPackAlone);
    const checked = await dispatch(
      checkNotificationOnSubmit({
        data: { selectedOptions: selected, activityAt: log.activityAt },
      }),
    );
    if (!requestOK(checked, checkNotificationOnSubmit)) return;
    if (checked.payload.length > 0) setNotices(checked.payload);
    else if (await save()) dispatch(hideLogModal());
  }

  return (
    <TabViewLayout
      footer={
        <Button
          variant="primary"
          title={isPeriodTracker ? 'Submit' : 'Submit Activity'}
          disabled={selected.length === 0}
          loading={isBusy}
          onPress={() => run(submit)}
        />
      }
    >
      {!autofill && methodIcons.length > 0 && (
        <View>
          <SectionTitle>{hasPeriodTracker ? 'Log Contraception' : 'Log'}</SectionTitle>
          <LogIcons
            icons={methodIcons}
            selected={selected}
            onChoose={onChoose}
            question={
              asksDuration(form) && (
                <InputDate
                  variant="sentence"
                  type={info.durationUnit}
                  onSelected={(duration) => setForm({ ...form, duration })}
                />
              )
            }
          />
        </View>
      )}
      {isPeriodTracker && <HealthLogs at={form.at} />}
      {!autofill && !isPeriodTracker && (
        <View>
          <SectionTitle>
            {isRemoval(form) ? 'Date removed' : (info.todayLogTimeHeader ?? 'Time Taken')}
          </SectionTitle>
          <TimeChoice
            day={day}
            asks={info.todayLogTimeNowText ? 'date' : 'time'}
            at={form.at}
            disabled={isOfPeriod(form)}
            onChange={(at) => setForm({ ...form, at })}
          />
          {asksFirstDay(form) && (
            <FirstDayQuestion
              answer={form.firstDay}
              onChange={(firstDay) => setForm({ ...form, firstDay })}
            />
          )}
        </View>
      )}
      {!autofill && periodIcons.length > 0 && (
        <View>
          <SectionTitle>Log Period</SectionTitle>
          <LogIcons icons={periodIcons} selected={selected} onChoose={onChoose} />
        </View>
      )}
      <OtherActions
        isPeriodTracker={isPeriodTracker}
        at={form.at}
        hasTakenPlanB={selected.includes(AL_PLAN_B)}
        onChoose={onChoose}
      />
      <RecentLogs />
      <LogNotificationModal notices={notices} onClose={() => setNotices([])} onSave={save} />
    </TabViewLayout>
  );
}
