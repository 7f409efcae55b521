import { eq } from 'drizzle-orm';
import {
  CATEGORY_NOTIFICATION,
  NOTIFICATION_EMAIL_SETTING_TYPE,
  NOTIFICATION_SETTING_TYPE,
} from '#/constants/notifications';
import type { Db } from '../db/store';
import { notificationChoices } from './tables';

export const CATEGORY_REMINDER = 2;

/** `isActivated` is the default: reminders are on, and marketing mail is off until she asks for it. */
export const SETTINGS = {
  daily: {
    id: 1,
    type: NOTIFICATION_SETTING_TYPE,
    category: CATEGORY_REMINDER,
    title: 'Time to take or change',
    description:
      'At your usual time, if your pill or the next step with your patch or ring is due and not yet logged.',
    isActivated: true,
  },
  newPack: {
    id: 2,
    type: NOTIFICATION_SETTING_TYPE,
    category: CATEGORY_REMINDER,
    title: 'New pack',
    description: 'Three days before your next pack of pills or patches starts.',
    isActivated: true,
  },
  chat: {
    id: 3,
    type: NOTIFICATION_SETTING_TYPE,
    category: CATEGORY_NOTIFICATION,
    title: 'Chat replies',
    description: 'When a doctor or your care team answers you.',
    isActivated: true,
  },
  news: {
    id: 4,
    type: NOTIFICATION_EMAIL_SETTING_TYPE,
    category: CATEGORY_NOTIFICATION,
    title: 'New services and offers',
    description: 'An email when Nolu adds a service or has an offer in your country.',
    isActivated: false,
  },
  newsletter: {
    id: 5,
    type: NOTIFICATION_EMAIL_SETTING_TYPE,
    category: CATEGORY_NOTIFICATION,
    title: 'Women’s health newsletter',
    description: 'A monthly email on contraception, periods and sexual health.',
    isActivated: false,
  },
};

export type SettingName = keyof typeof SETTINGS;

/** Every setting, with the user's choice where she has made one. */
export async function settingsOf(db: Db, accountId: number) {
  const choices = await db
    .select()
    .from(notificationChoices)
    .where(eq(notificationChoices.accountId, accountId));
  return Object.values(SETTINGS).map((setting) => ({
    ...setting,
    isActivated:
      choices.find(({ settingId }) => settingId === setting.id)?.isActivated ?? setting.isActivated,
  }));
}

export async function isActivated(db: Db, accountId: number, name: SettingName) {
  const settings = await settingsOf(db, accountId);
  return settings.some((setting) => setting.id === SETTINGS[name].id && setting.isActivated);
}
