import { type PropsWithChildren, useEffect, useRef } from 'react';
import { type ScrollViewInstance, StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Col } from '#/components/elements/layout/Col';
import { Screen } from '#/components/elements/layout/Screen';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { CareTeam } from '#/components/shared/CareTeam';
import { JourneySwitch } from '#/components/shared/JourneySwitch';
import { CustomTourGuideZone } from '#/components/shared/tour/CustomTourGuideZone';
import { palette, spacing } from '#/constants/theme';
import { useRefreshPage } from '#/hooks/useRefreshPage';
import { useResetDateToToday } from '#/hooks/useResetDateToToday';
import { useToday } from '#/hooks/useToday';
import { AfterPaint } from '#/platform/scheduling';
import { openLogHistory } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { chooseDay, getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import {
  getShowsPeriods,
  selectJourneys,
  setJourneyMonthYear,
} from '#/store/entities/journeys/journeys';
import { scheduleJourneyReload } from '#/store/tracking/refreshTracker';
import { showLogModal } from '#/store/ui';
import { monthOf } from '#/utils/dates';
import { CurrentCycle } from './CurrentCycle';
import { CycleLengths } from './CycleLengths';
import { JourneyCalendar } from './JourneyCalendar';
import { JourneyStats } from './JourneyStats';
import { JourneyTourSlot } from './JourneyTourSlot';
import { TrackRecord } from './TrackRecord';
import { useVisibleMonthState } from './useVisibleMonthState';

/** The calendar, cycle progress and statistics. */
export function JourneyScreen() {
  const dispatch = useAppDispatch();
  const scrollRef = useRef<ScrollViewInstance>(null);
  const showsPeriods = useAppSelector(getShowsPeriods);
  const chosen = useAppSelector(getChosenDay);
  const { month } = useAppSelector((state) => selectJourneys(state).journeyMonthYear);
  const openedOn = useToday((day) => month !== monthOf(day).month || (chosen ?? day) < day);

  useEffect(() => {
    dispatch(chooseDay(openedOn));
    dispatch(setJourneyMonthYear(monthOf(openedOn)));
    dispatch(scheduleJourneyReload());
  }, [dispatch, openedOn]);
  useRefreshPage('REFRESH_JOURNEYS');
  useResetDateToToday();

  return (
    <Screen preset="scroll" unsafe backgroundColor={palette.white} scrollRef={scrollRef}>
      <CustomTourGuideZone name="journey top" />
      <Col px="screen" pt={5} pb={6} style={styles.month}>
        <Wallpaper />
        <JourneySwitch style={styles.views} />
        <CustomTourGuideZone name="calendar">
          <JourneyCalendar key={openedOn} />
        </CustomTourGuideZone>
        <Button
          title="Log activity"
          onPress={() => dispatch(showLogModal({ activeTabKey: 'log' }))}
        />
        <Button type="outline" title="View / edit log history" onPress={openLogHistory} />
      </Col>
      <AfterMonth>
        <Col px="screen" pb={6} style={styles.parts}>
          {showsPeriods ? (
            <CycleLengths />
          ) : (
            <CustomTourGuideZone name="chart">
              <TrackRecord />
            </CustomTourGuideZone>
          )}
          <CurrentCycle />
          <CustomTourGuideZone name="journey">
            <JourneyStats />
          </CustomTourGuideZone>
          <CareTeam />
        </Col>
        <BottomSafeAreaView />
        <JourneyTourSlot scrollRef={scrollRef} />
      </AfterMonth>
    </Screen>
  );
}

/** A component of its own, so that a month's loading state doesn't render the whole page. */
function AfterMonth({ children }: PropsWithChildren) {
  const { isMissing, hasFailed } = useVisibleMonthState();
  return <AfterPaint isWaiting={isMissing && !hasFailed}>{children}</AfterPaint>;
}

const styles = StyleSheet.create({
  month: { gap: spacing[4] },
  views: { flexDirection: 'row', alignSelf: 'center' },
  parts: { gap: spacing[6] },
});
