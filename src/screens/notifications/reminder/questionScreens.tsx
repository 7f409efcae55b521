import { FetchStatus } from '#/components/shared/FetchStatus';
import {
  KEEP_RECORD_OPTIONS_VALUES,
  LANDING_OPTIONS_VALUES,
  type ReminderKey,
  SWITCH_CONTRACEPTIVE_METHOD_VALUES,
} from '#/constants/reminders';
import { useFetch } from '#/hooks/useFetch';
import { useParams } from '#/hooks/useParams';
import type { ReminderOption } from '#/records/notificationReminders';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { fetchNotificationReminders } from '#/store/entities/notificationReminders/notificationReminders';
import { BCReminderLayout } from './BCReminderLayout';
import { openRefill } from './openRefill';
import { ReminderQuestion } from './ReminderQuestion';

const thank = (type: ReminderKey, newBcName?: string) =>
  navigate('SCREEN_BC_REMINDER_THANK', { type, newBcName });

export function BCReminderLandingScreen() {
  const dispatch = useAppDispatch();
  const notificationId = useParams<'SCREEN_BC_REMINDER_LANDING'>()?.notificationId || 0;
  const reminder = useFetch(fetchNotificationReminders, { notificationId });

  function choose({ value }: ReminderOption) {
    const { YES, NEED_REFILL, SWITCH_BRAND, NO } = LANDING_OPTIONS_VALUES;
    if (value === YES) thank('PERFECT');
    if (value === NEED_REFILL || value === SWITCH_BRAND) dispatch(openRefill());
    if (value === NO) navigate('SCREEN_BC_REMINDER_ASK_PAUSE_REASON');
  }

  return (
    <BCReminderLayout>
      <ReminderQuestion questionKey="LANDING" onChoose={choose} />
      <FetchStatus fetch={reminder} failedText="We couldn't load this reminder." />
    </BCReminderLayout>
  );
}

function chooseReason({ value }: ReminderOption) {
  const { NO_LONGER, TAKE_ANOTHER_FORM, PREGNANCY } = KEEP_RECORD_OPTIONS_VALUES;
  if (value === TAKE_ANOTHER_FORM) navigate('SCREEN_BC_ASK_SWITCH_PLAN');
  if (value === NO_LONGER || value === PREGNANCY) thank('RECORD_KEEPING_NOTED');
}

export const BCReminderAskPauseReasonScreen = () => (
  <BCReminderLayout>
    <ReminderQuestion questionKey="RECORD_KEEPING" onChoose={chooseReason} />
  </BCReminderLayout>
);

function chooseMethod({ value, label }: ReminderOption) {
  const { CONDOMS, OTHER } = SWITCH_CONTRACEPTIVE_METHOD_VALUES;
  if (value === CONDOMS || value === OTHER) thank('RECORD_KEEPING_NOTED');
  else thank('CONTRACEPTION_METHOD_NOTED', label);
}

export const BCReminderAskSwitchPlanScreen = () => (
  <BCReminderLayout>
    <ReminderQuestion questionKey="CONTRACEPTION_METHOD" onChoose={chooseMethod} hasTwoColumns />
  </BCReminderLayout>
);
