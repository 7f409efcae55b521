import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Col } from '#/components/elements/layout/Col';
import { useAskBeforeNotification } from '#/hooks/useAskBeforeNotification';
import { useBusy } from '#/hooks/useBusy';
import { useFetch } from '#/hooks/useFetch';
import { useParams } from '#/hooks/useParams';
import { useTabState } from '#/hooks/useTabState';
import { trackEvent } from '#/platform/analytics';
import { trackSimpleEvent } from '#/platform/marketing';
import { rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  bookAppointment,
  fetchAppointmentDates,
  fetchMedicalBookingSlot,
  getAppointmentDates,
} from '#/store/entities/medical/appointments';
import {
  getBookedMethodKey,
  getUserQuestionnaireId,
} from '#/store/entities/medical/medicalQuestionnaires';
import { isRefusal, requestFailed, requestOK } from '#/store/results';
import { formatLongDate, formatTime, today } from '#/utils/dates';
import { Paragraphs, QuestionHeader } from '../controls/texts';
import { MedicalPage } from '../MedicalPage';
import { useMedicalStack } from '../useMedicalStack';
import { useRestart } from '../useRestart';
import { AppointmentSorryModal } from './AppointmentSorryModal';
import { bookingTypeOf, lastBookableDay } from './bookingTypes';
import { CalendarModal } from './CalendarModal';
import { PickerField } from './PickerField';
import { SelectTimeModal } from './SelectTimeModal';

export function AppointmentScreen() {
  const dispatch = useAppDispatch();
  const stack = useMedicalStack();
  const type = bookingTypeOf(useParams<'SCREEN_APPOINTMENT'>());
  const userQuestionnaireId = useAppSelector(getUserQuestionnaireId);
  const restartIfOutdated = useRestart(useAppSelector(getBookedMethodKey), { isSent: true });
  const { isBusy, run } = useBusy();
  const [{ date, time }, setSelection] = useTabState('slot', () => ({ date: '', time: '' }));
  useAskBeforeNotification(date !== '');
  const [modal, setModal] = useState<'date' | 'time' | 'sorry'>();
  const closeModal = () => setModal(undefined);

  const days = useFetch(
    fetchAppointmentDates,
    userQuestionnaireId && {
      startTime: today(),
      endTime: lastBookableDay(),
      userQuestionnaireId,
    },
  );
  const dates = useAppSelector(getAppointmentDates);
  const firstFree = dates.find((day) => day.canBooking && day.date >= today());
  const shownDate = date || firstFree?.date || today();
  useFetch(
    fetchMedicalBookingSlot,
    userQuestionnaireId && { medicalQuestionnareId: userQuestionnaireId },
  );

  async function book() {
    if (!userQuestionnaireId || restartIfOutdated()) return;
    trackEvent('confirm_appointment');
    trackSimpleEvent('User_Appointment Slot_Continue Clicked');
    const isPageOpen = rememberPage();
    const data = { startTime: time, userQuestionnaireId };
    const result = await dispatch(bookAppointment({ data }));
    if (!isPageOpen()) return;
    if (requestFailed(result, bookAppointment) && isRefusal(result.payload)) setModal('sorry');
    if (requestOK(result, bookAppointment) && result.payload.checkoutURL) {
      stack.openCheckout(result.payload.checkoutURL);
    }
  }

  return (
    <MedicalPage
      footer={
        <Button title="Continue" disabled={!time} loading={isBusy} onPress={() => run(book)} />
      }
    >
      <QuestionHeader icon="calendar" title="Select an appointment time" />
      <Col>
        <PickerField
          label="Select Date"
          placeholder="Select appointment date"
          value={formatLongDate(date)}
          onPress={() => setModal('date')}
        />
        <PickerField
          label="Select Time"
          placeholder={type.selectTimePlaceholder ?? 'Select appointment Time'}
          value={formatTime(time)}
          onPress={() => setModal('time')}
        />
        <Paragraphs lines={type.descriptions} />
      </Col>
      <CalendarModal
        isOpen={modal === 'date'}
        days={days}
        onClose={closeModal}
        type={type}
        date={shownDate}
        onConfirm={(day) => setSelection({ date: day, time: '' })}
      />
      <SelectTimeModal
        isOpen={modal === 'time'}
        onClose={closeModal}
        type={type}
        date={shownDate}
        time={time}
        onConfirm={setSelection}
      />
      <AppointmentSorryModal
        isVisible={modal === 'sorry'}
        onClose={closeModal}
        onSelectAnother={() => setModal('time')}
      />
    </MedicalPage>
  );
}
