import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { BC_REMINDER_KEYS, type ReminderKey } from '#/constants/reminders';
import type {
  NotificationReminder,
  ReminderAnswer,
  ReminderAnswers,
} from '#/records/notificationReminders';
import type { RecordId } from '#/records/RecordId';
import { ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';

type NotificationRemindersState = {
  notificationReminder: NotificationReminder;
  /** The answers so far. */
  collectData: ReminderAnswers;
  /** The notification whose reminder is being answered. */
  notificationId?: RecordId;
  /** The reminder sent the user to join telehealth, and she returns to it afterwards. */
  isReopenReminder: boolean;
};

const api = new ThunkApi('notificationReminder');
const RAW = { withoutNormalize: true } as const;

export const fetchNotificationReminders = api.fetch<
  { notificationId: RecordId },
  NotificationReminder
>(ENDPOINTS.NOTIFICATION_REMINDERS, '', RAW);

export const addNotificationReminderAnswer = api.post<
  { notificationId: RecordId; data: { data: ReminderAnswers } },
  unknown
>(ENDPOINTS.NOTIFICATION_REMINDERS, '', RAW);

const initialState: NotificationRemindersState = {
  notificationReminder: {},
  collectData: {},
  isReopenReminder: false,
};

const slice = createSlice({
  name: 'notificationReminders',
  initialState,
  reducers: {
    /** Also drops the answers to later questions, which may belong to another branch. */
    setReminderAnswer(
      { collectData },
      { payload: { key, ...answer } }: PayloadAction<ReminderAnswer & { key: ReminderKey }>,
    ) {
      for (const later of BC_REMINDER_KEYS.slice(BC_REMINDER_KEYS.indexOf(key))) {
        delete collectData[later];
      }
      collectData[key] = answer;
    },
    setReopenReminder(state, { payload }: PayloadAction<{ isReopenReminder: boolean }>) {
      state.isReopenReminder = payload.isReopenReminder;
    },
  },
  extraReducers(builder) {
    builder.addCase(fetchNotificationReminders.pending, (_, { meta }) => ({
      ...initialState,
      notificationId: meta.arg.notificationId,
    }));
    builder.addCase(fetchNotificationReminders.fulfilled, (state, { payload }) => {
      state.notificationReminder = payload;
      state.collectData = payload.collectData ?? {};
    });
  },
});

export const { setReminderAnswer, setReopenReminder } = slice.actions;
export const selectNotificationReminders = registerSlice(slice);

export const getReminderQuestion = (state: RootState, key?: ReminderKey) =>
  selectNotificationReminders(state).notificationReminder.question?.find(
    (step) => step.key === key,
  );
