import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { Calendar } from '#/components/elements/Calendar';
import { Loading } from '#/components/elements/Loading';
import { useDebounce } from '#/hooks/useDebounce';
import { useAppDispatch, useAppSelector } from '#/store';
import { chooseDay, getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import {
  getJourneyCalendarData,
  getJourneyCalendarLabels,
} from '#/store/entities/journeys/journeyCalendar';
import { getIsPeriodView, setJourneyMonthYear } from '#/store/entities/journeys/journeys';
import { getTracksBoth } from '#/store/entities/users/auth';
import { readMonth } from '#/store/tracking/journeyReads';
import { today } from '#/utils/dates';
import { DayLabels } from './DayLabels';
import { JourneyCalendarDay } from './JourneyCalendarDay';
import { useVisibleMonthState } from './useVisibleMonthState';

/** Her month: what each day was, and under it what she logged on the chosen one. */
export function JourneyCalendar() {
  const dispatch = useAppDispatch();
  // The days take their colours first; what they are called and the legend follow.
  const days = useDeferredValue(useAppSelector(getJourneyCalendarData));
  const legend = useDeferredValue(useAppSelector(getJourneyCalendarLabels));
  const isPeriodView = useAppSelector(getIsPeriodView);
  const tracksBoth = useAppSelector(getTracksBoth);
  const chosen = useAppSelector(getChosenDay) ?? '';
  const chosenMark = days[chosen];
  const marks = chosenMark && {
    ...days,
    [chosen]: {
      ...chosenMark,
      label: chosenMark.label ? `${chosenMark.label}, selected` : 'selected',
    },
  };

  const ownTitle = isPeriodView ? 'My Period Journey' : 'My Contraception Journey';

  return (
    <View>
      <Calendar
        headerTitle={tracksBoth ? ownTitle : 'Calendar'}
        annotations={legend}
        markedDates={marks ?? days}
        dayComponent={JourneyCalendarDay}
        onDayPress={({ dateString }) => {
          if (dateString <= today()) dispatch(chooseDay(dateString));
        }}
        onMonthChange={(shown) => {
          dispatch(setJourneyMonthYear(shown));
          dispatch(readMonth);
        }}
        footer={DayLabels}
      />
      <MonthAwaited />
    </View>
  );
}

/** Veils the month while its days are on their way. */
function MonthAwaited() {
  const { isAwaited } = useVisibleMonthState();
  // A quick answer needs no spinner that flashes up.
  const isLongAwaited = useDebounce(isAwaited, 200) && isAwaited;

  return isLongAwaited ? (
    <View style={styles.veil}>
      <Loading />
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  /** She may go on to another month meanwhile. */
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.4)',
    pointerEvents: 'none',
  },
});
