import { useState } from 'react';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { Col } from '#/components/elements/layout/Col';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Calendar } from '#/components/elements/pickers/Calendar';
import type { DayMark } from '#/components/elements/pickers/CalendarDay';
import { FetchStatus } from '#/components/shared/FetchStatus';
import type { Fetch } from '#/hooks/useFetch';
import { useAppSelector } from '#/store';
import { getAppointmentDates } from '#/store/entities/medical/appointments';
import { today } from '#/utils/dates';
import { type BookingType, lastBookableDay } from './bookingTypes';
import { SheetFooter } from './SheetFooter';

const TITLE = 'Date Selection';

type Props = {
  type: BookingType;
  date: string;
  onConfirm: (date: string) => void;
  onClose: () => void;
};

type CalendarModalProps = Props & {
  isOpen: boolean;
  /** The request for the days that can be booked. */
  days: Fetch;
};

export function CalendarModal({ isOpen, days, ...props }: CalendarModalProps) {
  return (
    <BottomSheet label={TITLE} isOpen={isOpen} onClose={props.onClose}>
      <Col px="screen">
        <FetchStatus fetch={days} failedText="We couldn't load the days.">
          <DayPicker {...props} />
        </FetchStatus>
        <CloseIcon onPress={props.onClose} containerStyle={{ position: 'absolute', right: 16 }} />
      </Col>
    </BottomSheet>
  );
}

/** Mounted while the sheet is open, so closing the sheet discards an unconfirmed day. */
function DayPicker({ type, date, onConfirm, onClose }: Props) {
  const dates = useAppSelector(getAppointmentDates);
  const [day, setDay] = useState(date || today());

  const marks: Record<string, DayMark> = { [day]: { selected: true } };
  for (const { date: listed, canBooking } of dates) {
    if (canBooking === false) marks[listed] = { disabled: true, disableTouchEvent: true };
  }

  return (
    <>
      <Calendar
        card={false}
        headerTitle={TITLE}
        current={day}
        minDate={today()}
        maxDate={lastBookableDay()}
        markedDates={marks}
        onDayPress={({ dateString }) => setDay(dateString)}
      />
      <SheetFooter type={type} canConfirm onConfirm={() => onConfirm(day)} onClose={onClose} />
    </>
  );
}
