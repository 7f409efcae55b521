import { useRef, useState } from 'react';
import { type ScrollViewInstance, View, type ViewInstance } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { InputDate } from '#/components/elements/pickers/InputDate';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { AL_PLAN_B } from '#/constants/activityLogs';
import { CONTRACEPTIVE_METHOD_INFO } from '#/constants/methods';
import { TRACK_VALUES } from '#/constants/trackers';
import { useBusy } from '#/hooks/useBusy';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { focusControl } from '#/platform/keyboardFocus';
import { useAppSelector } from '#/store';
import { checkNotificationOnSubmit } from '#/store/entities/activityLogs/activityLogs';
import {
  getCurrentUser,
  getLogActivityIcons,
  getPeriodLogActivityIcons,
} from '#/store/entities/users/auth';
import { addUserActivityLogMisc } from '#/store/tracking/trackingChanges';
import {
  asksDuration,
  asksFirstDay,
  choose,
  createForm,
  isOfPeriod,
  isRemoval,
  selectedCodes,
} from './activityForm';
import { FirstDayQuestion } from './FirstDayQuestion';
import { HealthLogs } from './HealthLogs';
import { LogIcons } from './LogIcons';
import { LogNotificationModal } from './LogNotificationModal';
import type { LogTabProps } from './LogTabProps';
import { OtherActions } from './OtherActions';
import { RecentLogs } from './RecentLogs';
import { TabViewLayout } from './TabViewLayout';
import { TimeChoice } from './TimeChoice';
import { useSubmitLog } from './useSubmitLog';

/** The form for logging a contraception activity or period flow. */
export function ActivityTab(props: LogTabProps) {
  const { day, onSaved } = props;
  const [form, setForm] = useState(() => createForm(day));
  const { submit, save, notices, closeNotices } = useSubmitLog(form, props);
  const { isBusy, run } = useBusy(checkNotificationOnSubmit, addUserActivityLogMisc);

  const method = useContMethodKey();
  const { userAnswer } = useAppSelector(getCurrentUser);
  const { autofill, hasPeriodTracker } = userAnswer?.data ?? {};
  const methodIcons = useAppSelector(getLogActivityIcons);
  const periodIcons = useAppSelector(getPeriodLogActivityIcons);

  const isPeriodTracker = method === TRACK_VALUES.PERIOD;
  const info = CONTRACEPTIVE_METHOD_INFO[method ?? 'INJECTION'] ?? {};
  const selected = selectedCodes(form, method);
  const onChoose = (code: string | undefined) => setForm(choose(form, code));

  const scroller = useRef<ScrollViewInstance>(null);
  const planB = useRef<ViewInstance>(null);
  function showPlanB() {
    // Phones don't scroll to the focus. Only a period tracker has the icon further down, where she is.
    if (!isPeriodTracker) scroller.current?.scrollTo({ y: 0, animated: false });
    if (planB.current) focusControl(planB.current);
  }

  return (
    <TabViewLayout
      scrollRef={scroller}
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
            selectedRef={planB}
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
          <TimeChoice
            title={isRemoval(form) ? 'Date removed' : (info.todayLogTimeHeader ?? 'Time Taken')}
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
        day={day}
        isPeriodTracker={isPeriodTracker}
        at={form.at}
        hasTakenPlanB={selected.includes(AL_PLAN_B)}
        planBRef={planB}
        hasPlanB={
          isPeriodTracker || (!autofill && methodIcons.some(({ value }) => value === AL_PLAN_B))
        }
        onChoose={onChoose}
        onShowPlanB={showPlanB}
      />
      <RecentLogs />
      <LogNotificationModal
        notices={notices}
        onClose={closeNotices}
        onSave={save}
        onSaved={onSaved}
      />
    </TabViewLayout>
  );
}
