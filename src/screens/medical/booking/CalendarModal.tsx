import { useState } from 'react';
import { Col } from '#/components/elements/layout/Col';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import type { DayMark } from '#/components/elements/pickers/CalendarDay';
import { MonthCalendar } from '#/components/elements/pickers/MonthCalendar';
import { FetchStatus } from '#/components/shared/FetchStatus';
import type { Fetch } from '#/hooks/useFetch';
import { useAppSelector } from '#/store';
import { getAppointmentDates } from '#/store/entities/medical/appointments';
import { today } from '#/utils/dates';
import { type BookingType, lastBookableDay } from './bookingTypes';
import { SheetFooter } from './SheetFooter';
import { SheetHeader } from './SheetHeader';

const TITLE = 'Date Selection';

type Props = {
  type: BookingType;
  /** The day to open on. */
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
    <BottomSheet
      label={TITLE}
      header={<SheetHeader title={TITLE} onClose={props.onClose} />}
      isOpen={isOpen}
      onClose={props.onClose}
    >
      <Col px="screen">
        <FetchStatus fetch={days} failedText="We couldn't load the days.">
          <DayPicker {...props} />
        </FetchStatus>
      </Col>
    </BottomSheet>
  );
}

/** Mounted while the sheet is open, so closing the sheet discards an unconfirmed day. */
function DayPicker({ type, date, onConfirm, onClose }: Props) {
  const dates = useAppSelector(getAppointmentDates);
  const [day, setDay] = useState(date);

  const marks: Record<string, DayMark> = { [day]: { selected: true } };
  for (const { date: listed, canBooking } of dates) {
    if (canBooking === false) marks[listed] = { disabled: true, disableTouchEvent: true };
  }

  return (
    <>
      <MonthCalendar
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
