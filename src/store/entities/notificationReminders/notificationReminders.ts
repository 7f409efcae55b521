import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { registerSlice } from '#/store/registerSlice';
import type { RecordId } from '#/store/schema';

type NotificationRemindersState = {
  /** The notification whose reminder is being answered. */
  notificationId?: RecordId;
  /** The reminder sent the user to join telehealth, and she returns to it afterwards. */
  isReopenReminder: boolean;
};

const initialState: NotificationRemindersState = { isReopenReminder: false };

const slice = createSlice({
  name: 'notificationReminders',
  initialState,
  reducers: {
    setNotificationId(state, { payload }: PayloadAction<{ notificationId?: RecordId }>) {
      state.notificationId = payload.notificationId;
    },
    setReopenReminder(state, { payload }: PayloadAction<{ isReopenReminder: boolean }>) {
      state.isReopenReminder = payload.isReopenReminder;
    },
  },
});

export const { setNotificationId, setReopenReminder } = slice.actions;
export const selectNotificationReminders = registerSlice(slice);
