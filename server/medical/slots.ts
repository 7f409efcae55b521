import { range } from '#/utils/lists';
import {
  addMinutes,
  type Day,
  isSunday,
  MS_PER_DAY,
  MS_PER_MINUTE,
  midnight,
  timeInWords,
} from '../time/days';
import { instantOf, localDayOf } from '../time/zones';
import type { SlotTime } from './services/MedicalService';

export const CLINIC_ZONE = 'Asia/Singapore';
const NOTICE_MINUTES = 30;
const BOOKABLE_DAYS = 70;

/** Opening hours on the clinic's clock. */
const CALENDARS = {
  doctor: { opens: 8, closes: 22, everyMinutes: 30, isOpenOnSundays: true },
  pharmacist: { opens: 9, closes: 18, everyMinutes: 30, isOpenOnSundays: false },
  nurse: { opens: 9, closes: 19, everyMinutes: 120, isOpenOnSundays: false },
};

export function calendarOf(slotTime: SlotTime): keyof typeof CALENDARS {
  if (slotTime === null) return 'nurse';
  return slotTime === 30 ? 'pharmacist' : 'doctor';
}

/** "every day from 8:00 AM to 10:00 PM". */
export function hoursInWords(calendar: keyof typeof CALENDARS) {
  const { opens, closes, isOpenOnSundays } = CALENDARS[calendar];
  const days = isOpenOnSundays ? 'every day' : 'from Monday to Saturday,';
  return `${days} from ${timeInWords(opens)} to ${timeInWords(closes)}`;
}

const minutesOf = (slotTime: SlotTime) => slotTime ?? CALENDARS.nurse.everyMinutes;

export const endOf = (startTime: string, slotTime: SlotTime) =>
  addMinutes(new Date(startTime), minutesOf(slotTime)).toISOString();

function startsOn(clinicDay: Day, slotTime: SlotTime) {
  const { opens, closes, everyMinutes, isOpenOnSundays } = CALENDARS[calendarOf(slotTime)];
  if (!isOpenOnSundays && isSunday(clinicDay)) return [];
  const opening = instantOf(midnight(clinicDay) + opens, CLINIC_ZONE).getTime();
  const count = ((closes - opens) * 60) / everyMinutes;
  return range(0, count).map((index) => opening + index * everyMinutes * MS_PER_MINUTE);
}

/** The slots that start on a day of the user's time zone and can still be booked, taken or not. */
export function slotsOn(day: Day, slotTime: SlotTime, { now, zone }: { now: Date; zone: string }) {
  const earliest = now.getTime() + NOTICE_MINUTES * MS_PER_MINUTE;
  const latest = now.getTime() + BOOKABLE_DAYS * MS_PER_DAY;
  return [day - 1, day, day + 1]
    .flatMap((clinicDay) => startsOn(clinicDay, slotTime))
    .filter((start) => start >= earliest && start <= latest)
    .filter((start) => localDayOf(new Date(start), zone) === day)
    .map((start) => {
      const startTime = new Date(start).toISOString();
      return { id: start / MS_PER_MINUTE, startTime, endTime: endOf(startTime, slotTime) };
    });
}
