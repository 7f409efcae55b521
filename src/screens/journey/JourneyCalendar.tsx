import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { Calendar } from '#/components/elements/pickers/Calendar';
import { Loading } from '#/components/elements/status/Loading';
import { useIsSlow } from '#/components/elements/status/useIsSlow';
import { useAppDispatch, useAppSelector } from '#/store';
import { chooseDay, getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import {
  getJourneyCalendarData,
  getJourneyCalendarLabels,
} from '#/store/entities/journeys/journeyCalendar';
import { getIsPeriodView, setJourneyMonthYear } from '#/store/entities/journeys/journeys';
import { getTracksBoth } from '#/store/entities/users/auth';
import { loadMonth } from '#/store/tracking/trackerRequests';
import { today } from '#/utils/dates';
import { DayLabels } from './DayLabels';
import { JourneyCalendarDay } from './JourneyCalendarDay';
import { useVisibleMonthState } from './useVisibleMonthState';

/** The month calendar, with the selected day's logs below it. */
export function JourneyCalendar() {
  const dispatch = useAppDispatch();
  // Deferred, so that the day colours render before the accessibility labels.
  const days = useDeferredValue(useAppSelector(getJourneyCalendarData));
  const legend = useAppSelector(getJourneyCalendarLabels);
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
          dispatch(loadMonth());
        }}
        footer={DayLabels}
      />
      <MonthLoading />
    </View>
  );
}

/** Covers the month while it loads. */
function MonthLoading() {
  const { isLoading } = useVisibleMonthState();
  const showsSpinner = useIsSlow(isLoading, 200);

  return showsSpinner ? (
    <View style={styles.overlay}>
      <Loading />
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  /** Lets presses through, so that the month can be changed while loading. */
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.4)',
    pointerEvents: 'none',
  },
});
