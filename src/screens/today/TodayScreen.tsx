import { useDeferredValue, useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Screen } from '#/components/elements/layout/Screen';
import { Gradient } from '#/components/elements/pictures/Gradient';
import { Landscape } from '#/components/elements/pictures/Landscape';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { CareTeam } from '#/components/shared/CareTeam';
import { CycleProgress } from '#/components/shared/CycleProgress';
import { JourneySwitch } from '#/components/shared/JourneySwitch';
import { RetryLoad } from '#/components/shared/RetryLoad';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { CustomTourGuideZone } from '#/components/shared/tour/CustomTourGuideZone';
import { CONTRACEPTIVE_METHOD_INFO } from '#/constants/methods';
import { palette, spacing } from '#/constants/theme';
import { useBackButtonHandler } from '#/hooks/useBackButtonHandler';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useIsShortScreen } from '#/hooks/useIsShortScreen';
import { useRequestState } from '#/hooks/useRequestState';
import { useResetDateToToday } from '#/hooks/useResetDateToToday';
import { AfterPaint } from '#/platform/scheduling';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchProtectionStatuses,
  getIsStatusStale,
} from '#/store/entities/protectionStatuses/protectionStatuses';
import { getTracksBoth } from '#/store/entities/users/auth';
import { loadWeek } from '#/store/tracking/trackerRequests';
import { showLogModal } from '#/store/ui';
import { ActionPlansCarousel } from './ActionPlansCarousel';
import { CurrentWeekDays } from './CurrentWeekDays';
import { GuidelineCard } from './GuidelineCard';
import { LogButtons } from './LogButtons';
import { PromptSlot } from './PromptSlot';
import { ReferralCard } from './ReferralCard';
import { RoundButton } from './RoundButton';
import { ShopSlot } from './ShopSlot';
import { TodayStatus } from './TodayStatus';
import { useLiveChatParam } from './useLiveChatParam';
import { useMarketingMessages } from './useMarketingMessages';
import { useShownStatus } from './useShownStatus';
import { useStatusPush } from './useStatusPush';
import { useTodayRequests } from './useTodayRequests';

/** The landscape below the ring, and its fade into the white page. */
const GROUND_HEIGHT = 250;
const GROUND_FADE = [`${palette.white}00`, palette.white] as const;

export function TodayScreen() {
  const dispatch = useAppDispatch();
  const scrollRef = useRef<ScrollViewInstance>(null);
  const tracksBoth = useAppSelector(getTracksBoth);
  const methodKey = useContMethodKey() ?? 'CONDOMS';
  const { shown, isKnown } = useShownStatus();
  // The ring updates before the cards below it.
  const details = useDeferredValue(shown) ?? shown;
  const { isAboutPeriods = false, progress } = details ?? {};
  const isStale = useAppSelector(getIsStatusStale);
  const { error } = useRequestState(fetchProtectionStatuses);
  // Everything below the ring waits for the status, to avoid layout shifts.
  const [isRead, setIsRead] = useState(false);
  if (!isRead && (shown || error)) setIsRead(true);
  const hasProgress = isAboutPeriods || !CONTRACEPTIVE_METHOD_INFO[methodKey]?.progressBarInvisible;
  const hasAdvice = methodKey !== 'NONE' && details?.status.message;

  // A ring enlarged by the font scale leaves no room for the switch beside it.
  const hasSwitchAbove = useFontScale(2) > 1.1 && tracksBoth;
  const isShort = useIsShortScreen();

  useTodayRequests();
  useStatusPush();
  useMarketingMessages();
  useLiveChatParam();
  useResetDateToToday();
  useBackButtonHandler();

  return (
    <View style={styles.page}>
      <Screen preset="scroll" unsafe scrollRef={scrollRef}>
        <CustomTourGuideZone name="today top" />
        <Wallpaper style={styles.sky} />
        <CurrentWeekDays />
        {/* The ring's own retry covers the week too. */}
        {isKnown && !isStale && <RetryLoad load={loadWeek} what="your week" />}
        <View style={[styles.status, isShort && styles.tight, hasSwitchAbove && styles.below]}>
          {isRead && <Landscape height={GROUND_HEIGHT} />}
          <Gradient colors={GROUND_FADE} style={styles.fade} />
          <TodayStatus shown={shown} isKnown={isKnown} />
          <CustomTourGuideZone name="log">
            <RoundButton
              size="small"
              title="Log"
              iconProps={{ type: 'image', name: 'log' }}
              onPress={() => dispatch(showLogModal({ activeTabKey: 'log' }))}
            />
          </CustomTourGuideZone>
          <LogButtons />
          <JourneySwitch style={hasSwitchAbove ? styles.above : styles.views} />
        </View>
        {isRead && <ReferralCard />}
        <View style={styles.sections}>
          {progress && hasProgress && (
            <View>
              <SectionTitle>My Progress</SectionTitle>
              <CycleProgress
                day={progress.days}
                total={progress.totalDays}
                isAboutPeriods={isAboutPeriods}
              />
            </View>
          )}
          {isRead && (
            <AfterPaint>
              <ActionPlansCarousel />
              <ShopSlot />
              {details && !isStale && (isAboutPeriods || hasAdvice) && (
                <View>
                  <SectionTitle style={styles.guideline}>
                    According to our medical resource guidelines
                  </SectionTitle>
                  <GuidelineCard shown={details.status} isAboutPeriods={isAboutPeriods} />
                  <Icon type="image" name="opened-book" size={60} containerStyle={styles.book} />
                </View>
              )}
              <CareTeam tourZone="chat" />
            </AfterPaint>
          )}
        </View>
        {/* Screen defers its content; inside it, the tour can't start before its zones exist. */}
        <PromptSlot scrollRef={scrollRef} hasStatus={isRead} />
      </Screen>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.white },
  /** The wallpaper ends with the ring; the rest of the page is white. */
  sky: { bottom: undefined, height: 480 },
  status: { alignItems: 'center', paddingTop: spacing[5] },
  fade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 150, pointerEvents: 'none' },
  tight: { paddingTop: spacing[1] },
  views: { position: 'absolute', top: spacing[1], right: spacing[2] },
  above: { position: 'absolute', top: spacing[1], flexDirection: 'row' },
  below: { paddingTop: 64 },
  sections: { gap: spacing[7], padding: spacing[5] },
  guideline: { width: '70%' },
  book: { position: 'absolute', top: 0, right: 0 },
});
