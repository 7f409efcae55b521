import { useState } from 'react';
import { ButtonLink } from '#/components/elements/ButtonLink';
import { Icon } from '#/components/elements/Icon';
import { servedIcon } from '#/components/elements/icon/IconName';
import { LoadingCircle } from '#/components/elements/LoadingCircle';
import { Text } from '#/components/elements/Text';
import { CONTRACEPTIVE_METHOD_INFO } from '#/constants/methods';
import { BC_NONE_STATUS, PERIOD_NONE_STATUS, PROTECTION_STATUS } from '#/constants/statuses';
import { color } from '#/constants/theme';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useDebounce } from '#/hooks/useDebounce';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import { getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { getShowsPeriods } from '#/store/entities/journeys/journeys';
import {
  fetchProtectionStatusByDate,
  fetchProtectionStatuses,
  getProtectionStatus,
} from '#/store/entities/protectionStatuses/protectionStatuses';
import type { ProtectionStatus } from '#/store/entities/protectionStatuses/types';
import { readWeek } from '#/store/tracking/journeyReads';
import { readStatus, readStatusOfDay, refreshTrackerMisc } from '#/store/tracking/refreshTracker';
import { startMethodChange, startPeriodHistory } from '#/store/tracking/setUp';
import { formatLongDate, today } from '#/utils/dates';
import { StatusCircle } from './StatusCircle';

/** An answer that comes sooner changes the ring without a word in between. */
const PATIENCE_MS = 300;

type Shown = { day: string; status: ProtectionStatus };

/** How protected she is on the chosen day, or where it lies in her cycle; until that is known, the last that was. */
export function TodayStatus() {
  const dispatch = useAppDispatch();
  const day = useAppSelector(getChosenDay) ?? today();
  const status = useAppSelector(getProtectionStatus);
  const [shown, setShown] = useState<Shown>();
  if (status && (shown?.status !== status || shown.day !== day)) setShown({ day, status });

  const isSwitching = useRequestState(refreshTrackerMisc).loading;
  const reads = [
    useRequestState(fetchProtectionStatuses),
    useRequestState(fetchProtectionStatusByDate),
  ];
  const isReading = reads.some(({ loading }) => loading);
  const isSlow = useDebounce(isReading, PATIENCE_MS) && isReading;

  if (isSwitching || isSlow) {
    return (
      <StatusCircle color={color.transparent}>
        <LoadingCircle title="Updating..." circleSize={230} />
      </StatusCircle>
    );
  }
  if (!status && reads.some(({ error }) => error)) {
    const retry = () => {
      for (const read of [readStatus, readStatusOfDay, readWeek]) dispatch(read);
    };
    return (
      <StatusCircle color={PROTECTION_STATUS.NONE.color}>
        <Text textAlign="center">We can't read your status at the moment.</Text>
        <ButtonLink title="Try again" onPress={retry} />
      </StatusCircle>
    );
  }
  return shown ? <KnownStatus {...shown} /> : <StatusCircle color={PROTECTION_STATUS.NONE.color} />;
}

function KnownStatus({ day, status }: Shown) {
  const { status: verdict, upperStatus, shortMessage, icon, border } = status;
  const dispatch = useAppDispatch();
  const methodKey = useContMethodKey() ?? 'CONDOMS';
  const showsPeriods = useAppSelector(getShowsPeriods);
  const look = PROTECTION_STATUS[verdict?.value ?? 'NONE'];
  const ownPicture = showsPeriods
    ? undefined
    : CONTRACEPTIVE_METHOD_INFO[methodKey]?.mainIconProps?.name;
  const picture = icon ? servedIcon(icon.name) : ownPicture;
  const isMissing = !verdict?.label && !verdict?.hideLabel;

  return (
    <StatusCircle color={look.color} isOpen={border !== undefined}>
      <Text variant="small" weight={500} color={color.textSecondary}>
        {formatLongDate(day)}
      </Text>
      {upperStatus ? (
        <Text variant="subheading" textAlign="center">
          {upperStatus}
        </Text>
      ) : null}
      {picture && <Icon type="image" name={picture} size={showsPeriods ? 60 : 50} my={1} />}
      {verdict?.label && !verdict.hideLabel ? (
        <Text variant="subtitle" textAlign="center" color={look.text}>
          {verdict.label}
        </Text>
      ) : null}
      {verdict?.protectionPercentMessage ? (
        <Text variant="small" textAlign="center" color={look.text}>
          {verdict.protectionPercentMessage}
        </Text>
      ) : null}
      {shortMessage ? (
        <Text variant="small" weight={500} textAlign="center">
          {shortMessage}
        </Text>
      ) : null}
      {isMissing && (
        <>
          <Text variant="subtitle" textAlign="center" color={look.text}>
            {showsPeriods ? PERIOD_NONE_STATUS : BC_NONE_STATUS}
          </Text>
          <ButtonLink
            title={showsPeriods ? 'Add information' : 'Add method'}
            onPress={() => dispatch(showsPeriods ? startPeriodHistory : startMethodChange)}
          />
        </>
      )}
    </StatusCircle>
  );
}
