import { createSelector } from '@reduxjs/toolkit';
import type { IconName } from '#/constants/IconName';
import { color } from '#/constants/theme';
import type { JourneyDay } from '#/records/journeys';
import { getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import type { RootState } from '#/store/state';
import { addDays, daysBetween, getTodayWindow, monthOf } from '#/utils/dates';
import { getIsMonthLoaded, selectJourneys } from './journeys';

const getMonthDays = (state: RootState) => selectJourneys(state).byMonthData.calendar?.dates;
const getLegend = (state: RootState) =>
  selectJourneys(state).byMonthData.calendar?.journeyCalendarLabels;

const toMarkedDay = ({ key, journeyCalendarLabel: label, ...day }: JourneyDay) => ({
  value: key,
  /** The day has a label, for example a new pack. */
  selected: Boolean(label?.value),
  selectedColor: label?.color,
  dotColor: label?.value === 'NEW_PACK' ? 'white' : color.text,
  borderStyle: label?.border,
  borderColor: label?.borderColor,
  disableTouchEvent: day.isFuture === true,
  chartItems: day.chartItems ?? [],
});

/** The month's days in the calendar's format, without the selection. */
export const getJourneyCalendarData = createSelector(
  [getMonthDays, getLegend],
  (days = {}, legend = {}): Record<string, MarkedDay> =>
    Object.fromEntries(
      Object.entries(days).map(([date, day]) => {
        const label = legend[day.journeyCalendarLabel?.value ?? '']?.label;
        return [date, { ...toMarkedDay(day), label }];
      }),
    ),
);
type MarkedDay = ReturnType<typeof toMarkedDay> & {
  /** The legend text. */
  label?: string;
};

const getWeek = (state: RootState) => selectJourneys(state).weekDaysData.calendar;

/** The calendar's legend; falls back to the week's legend until a month has loaded. */
export const getJourneyCalendarLabels = createSelector([getLegend, getWeek], (ofMonth, ofWeek) =>
  Object.values(ofMonth ?? ofWeek?.journeyCalendarLabels ?? {})
    .sort((a, b) => a.order - b.order)
    .map(({ label, border, borderColor, ...entry }) => ({
      label,
      color: entry.color,
      borderStyle: border,
      borderColor,
    })),
);

/** Unmarked days around today, shown until the week has loaded. */
const plainWeek = (): JourneyDay[] => {
  const { startDate, endDate } = getTodayWindow();
  return Array.from({ length: daysBetween(startDate, endDate) + 1 }, (_, index) => ({
    key: addDays(startDate, index),
  }));
};

/** The strip of days on Today. */
export const getWeekDaysData = createSelector([getWeek], (week) => {
  const legend = week?.journeyCalendarLabels ?? {};
  const days = week?.dates ? Object.values(week.dates) : plainWeek();
  return days.map(({ key, journeyCalendarLabel: label }) => ({
    value: key,
    label: legend[label?.value ?? '']?.label,
    color: label?.color,
    bgColor: label?.bgColor,
    borderStyle: label?.border,
    borderColor: label?.borderColor,
  }));
});

type DayLabel = { label: string; icon: IconName };

/** A day's labels without duplicates: logs, then symptoms, then benefits. */
function labelsOf({ logs = [], symptoms = [], benefits = [] }: JourneyDay) {
  const labels = new Map<string, DayLabel>();
  for (const [position, { label, icon, data }] of logs.entries()) {
    if (!label || !icon) continue;
    const names = data?.map(({ name }) => name).join(', ');
    labels.set(names ? `log ${label}-${position}` : `log ${label}`, {
      label: names || label,
      icon,
    });
  }
  for (const { symptom } of symptoms) labels.set(`symptom ${symptom.name}`, toLabel(symptom));
  for (const { benefit } of benefits) labels.set(`benefit ${benefit.name}`, toLabel(benefit));
  return [...labels].map(([key, label]) => ({ key, ...label }));
}

const toLabel = ({ name, icon }: { name: string; icon: IconName }): DayLabel => ({
  label: name,
  icon,
});

/** The labels of the selected day; undefined while another month is shown. */
export const getSelectedDateLabels = createSelector(
  [
    getMonthDays,
    getChosenDay,
    (state: RootState) => getIsMonthLoaded(state, monthOf(getChosenDay(state) ?? '')),
  ],
  (days, day = '', isLoaded) => {
    const chosen = days?.[day] ?? (isLoaded ? { key: day } : undefined);
    return chosen && labelsOf(chosen);
  },
);
