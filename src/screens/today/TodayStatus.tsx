import { Animated, StyleSheet } from 'react-native';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { Icon } from '#/components/elements/icons/Icon';
import { toServedIcon } from '#/components/elements/icons/toServedIcon';
import { useIsSlow } from '#/components/elements/status/useIsSlow';
import { CONTRACEPTIVE_METHOD_INFO } from '#/constants/methods';
import {
  BC_NONE_STATUS,
  getStatusColors,
  PERIOD_NONE_STATUS,
  PROTECTION_STATUS,
} from '#/constants/statuses';
import { color } from '#/constants/theme';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchProtectionStatusByDate,
  fetchProtectionStatuses,
  getIsStatusStale,
} from '#/store/entities/protectionStatuses/protectionStatuses';
import { refreshTracker } from '#/store/tracking/refreshTracker';
import { startMethodChange, startPeriodHistory } from '#/store/tracking/setUp';
import { loadStatus, loadStatusOfDay, loadWeek } from '#/store/tracking/trackerRequests';
import { formatLongDate } from '#/utils/dates';
import { StatusCircle, StatusText } from './StatusCircle';
import type { ShownStatus } from './useShownStatus';
import { useStatusReveal } from './useStatusReveal';

/** Faster responses update the ring without showing a loading state. */
const LOADING_DELAY_MS = 300;

type TodayStatusProps = {
  shown: ShownStatus | undefined;
  /** False while the previous status is shown in place of the selected day's. */
  isKnown: boolean;
};

/** The selected day's protection status or cycle phase. */
export function TodayStatus({ shown, isKnown }: TodayStatusProps) {
  const dispatch = useAppDispatch();
  const isStale = useAppSelector(getIsStatusStale);
  const reads = [
    useRequestState(fetchProtectionStatuses),
    useRequestState(fetchProtectionStatusByDate),
  ];
  const hasMethod = (useContMethodKey() ?? 'NONE') !== 'NONE';
  // Another server may not have worked it out yet.
  const isMissing = hasMethod && shown && !shown.isAboutPeriods && !shown.status.status;
  const hasFailed = isMissing || (!isKnown && reads.some(({ error }) => error));
  const isWaiting = reads.some(({ loading }) => loading) || (!isKnown && !hasFailed);
  const isSlow = useIsSlow(isWaiting, LOADING_DELAY_MS);
  const reveal = useStatusReveal(shown);

  if (isSlow) return <StatusCircle size="big" isLoading />;
  // The old status could say that a pill is due which has just been logged.
  if (isStale) {
    return (
      <StatusCircle size="big">
        <StatusText variant="subheading" text="Your change is saved" />
        <StatusText text="Your status is not up to date yet." />
        <ButtonLink title="Try again" onPress={() => dispatch(refreshTracker())} />
      </StatusCircle>
    );
  }
  if (hasFailed) {
    const retry = () => {
      for (const load of [loadStatus, loadStatusOfDay, loadWeek]) dispatch(load());
    };
    return (
      <StatusCircle size="big">
        <StatusText text="We couldn't load your status." />
        <ButtonLink title="Try again" onPress={retry} />
      </StatusCircle>
    );
  }
  const { status: verdict, border } = shown?.status ?? {};
  return (
    <StatusCircle
      size="big"
      color={getStatusColors(verdict?.value)?.color}
      borderStyle={border}
      reveal={reveal}
    >
      {shown && <KnownStatus {...shown} reveal={reveal} />}
    </StatusCircle>
  );
}

function KnownStatus({
  day,
  status,
  isAboutPeriods,
  reveal,
}: ShownStatus & { reveal: Animated.Value }) {
  const { status: verdict, upperStatus, shortMessage, icon } = status;
  const dispatch = useAppDispatch();
  const methodKey = useContMethodKey() ?? 'CONDOMS';
  const look = getStatusColors(verdict?.value) ?? PROTECTION_STATUS.NONE;
  const ownPicture = isAboutPeriods
    ? undefined
    : CONTRACEPTIVE_METHOD_INFO[methodKey]?.mainIconProps?.name;
  const picture = icon ? icon.name : ownPicture;
  const missing = isAboutPeriods ? PERIOD_NONE_STATUS : BC_NONE_STATUS;
  const scale = reveal.interpolate({
    inputRange: [0, 0.5, 0.8, 1],
    outputRange: [0.7, 0.7, 1.2, 1],
  });
  const label = verdict?.hideLabel ? '' : verdict?.label || missing;

  return (
    <>
      <StatusText
        variant="small"
        weight={500}
        color={color.textSecondary}
        text={formatLongDate(day)}
      />
      <StatusText variant="subheading" text={upperStatus} />
      {picture && (
        <Animated.View style={{ transform: [{ scale }] }}>
          <Icon {...toServedIcon(picture, icon?.type)} size={isAboutPeriods ? 60 : 50} my={1} />
        </Animated.View>
      )}
      <StatusText role="heading" variant="subtitle" color={look.text} text={label} />
      <StatusText variant="small" color={look.text} text={verdict?.protectionPercentMessage} />
      <StatusText variant="small" weight={500} text={shortMessage} style={styles.lastLine} />
      {label === missing && (
        <ButtonLink
          title={isAboutPeriods ? 'Add information' : 'Add method'}
          onPress={() => dispatch(isAboutPeriods ? startPeriodHistory() : startMethodChange())}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // The ring is narrower there.
  lastLine: { maxWidth: '88%' },
});
