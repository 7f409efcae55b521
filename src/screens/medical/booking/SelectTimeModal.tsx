import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { color, spacing } from '#/constants/theme';
import { useFetch } from '#/hooks/useFetch';
import type { AppointmentTime } from '#/records/medical';
import { useAppSelector } from '#/store';
import { fetchAppointmentTimes, getAppointmentTimes } from '#/store/entities/medical/appointments';
import { getUserQuestionnaireId } from '#/store/entities/medical/medicalQuestionnaires';
import {
  APPOINTMENT_WEEK_DATE_TIME_FORMAT,
  addDays,
  formatAs,
  HOUR_MINUTE_12H_FORMAT,
  today,
} from '#/utils/dates';
import { Options } from '../controls/Options';
import { Hint } from '../controls/texts';
import { type BookingType, lastBookableDay } from './bookingTypes';
import { SheetFooter } from './SheetFooter';
import { SheetHeader } from './SheetHeader';

const LIST_HEIGHT_SHARE = 0.38;

/** `time` is the start of a slot, exactly as the server sent it; empty until she has chosen one. */
type Selection = { date: string; time: string };

type Props = Selection & {
  type: BookingType;
  onConfirm: (selection: Selection) => void;
  onClose: () => void;
};

export const SelectTimeModal = ({ isOpen, ...props }: Props & { isOpen: boolean }) => (
  <BottomSheet
    label={props.type.timeSelectionTitle}
    header={<SheetHeader title={props.type.timeSelectionTitle} onClose={props.onClose} />}
    isOpen={isOpen}
    onClose={props.onClose}
  >
    <SlotPicker {...props} />
  </BottomSheet>
);

const labelOf = ({ startTime, endTime }: AppointmentTime, showEndTime = false) =>
  showEndTime
    ? `${formatAs('hh:mm', startTime)} - ${formatAs(HOUR_MINUTE_12H_FORMAT, endTime)}`
    : formatAs(HOUR_MINUTE_12H_FORMAT, startTime);

/** Mounted while the sheet is open, so each opening fetches the slots that are free by then. */
function SlotPicker({ type, onConfirm, onClose, ...opened }: Props) {
  const { height } = useWindowDimensions();
  const [{ date, time }, setHeld] = useState<Selection>(opened);
  const userQuestionnaireId = useAppSelector(getUserQuestionnaireId);
  const slots = useAppSelector((state) => getAppointmentTimes(state, date));
  const fetch = useFetch(
    fetchAppointmentTimes,
    userQuestionnaireId && { date, userQuestionnaireId },
  );
  // Slots that were free earlier may be taken.
  const isKnown = !fetch.isLoading && !fetch.hasFailed;

  const move = (days: number) => setHeld({ date: addDays(date, days), time: '' });

  function renderSlots() {
    if (!slots?.length) return <CenterText my={11} text="No slot available" />;
    return (
      <Options
        columns={2}
        options={slots.map((slot) => ({
          label: labelOf(slot, type.showEndTime),
          value: slot.startTime,
        }))}
        selected={time}
        onPress={(startTime) => setHeld({ date, time: String(startTime) })}
      />
    );
  }

  return (
    <Col px="screen">
      <Row.LR pb={4}>
        <DayArrow direction="back" disabled={date <= today()} onPress={() => move(-1)} />
        <Text
          weight="semiBold"
          textAlign="center"
          isAutoWrap
          aria-live="polite"
          text={formatAs(APPOINTMENT_WEEK_DATE_TIME_FORMAT, date)}
        />
        <DayArrow
          direction="forward"
          disabled={date >= lastBookableDay()}
          onPress={() => move(1)}
        />
      </Row.LR>
      <ScrollView
        nestedScrollEnabled
        style={{ height: height * LIST_HEIGHT_SHARE }}
        contentContainerStyle={styles.slots}
      >
        <FetchStatus fetch={fetch} failedText="We couldn't load the slots.">
          {renderSlots()}
        </FetchStatus>
      </ScrollView>
      <Hint text={type.note} />
      <SheetFooter
        type={type}
        canConfirm={isKnown && Boolean(slots?.some(({ startTime }) => startTime === time))}
        onConfirm={() => onConfirm({ date, time })}
        onClose={onClose}
      />
    </Col>
  );
}

type DayArrowProps = { direction: 'back' | 'forward'; disabled: boolean; onPress: () => void };

const DayArrow = ({ direction, disabled, onPress }: DayArrowProps) => (
  <Icon
    name={`chevron-${direction}` as const}
    size={24}
    color={disabled ? color.disabledBackground : color.primary}
    aria-label={direction === 'back' ? 'Previous day' : 'Next day'}
    disabled={disabled}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  slots: { padding: spacing[2] },
});
