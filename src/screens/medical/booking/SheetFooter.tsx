import { Button } from '#/components/elements/buttons/Button';
import { Col } from '#/components/elements/layout/Col';
import { color } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  getIsSentDontSeeSlot,
  updateMedicalBookingSlot,
} from '#/store/entities/medical/appointments';
import {
  getBookedMethodKey,
  getUserQuestionnaireId,
} from '#/store/entities/medical/medicalQuestionnaires';
import { getSelectedProduct } from '#/store/entities/telehealth/userTelehealths';
import { requestOK } from '#/store/results';
import { type BookingType, noSlotMessage } from './bookingTypes';

type Props = { type: BookingType; canConfirm: boolean; onConfirm: () => void; onClose: () => void };

/** The "Confirm" button of the date and time sheets, and the link to the care team above it. */
export function SheetFooter({ type, canConfirm, onConfirm, onClose }: Props) {
  const dispatch = useAppDispatch();
  const medicalQuestionnareId = useAppSelector(getUserQuestionnaireId);
  const isSent = useAppSelector(getIsSentDontSeeSlot);
  const methodKey = useAppSelector(getBookedMethodKey);
  const product = useAppSelector(getSelectedProduct);
  const { isBusy, run } = useBusy();

  async function reportNoSlot() {
    if (isSent || !medicalQuestionnareId) return;
    const isPageOpen = rememberPage();
    const result = await dispatch(updateMedicalBookingSlot({ medicalQuestionnareId }));
    if (!requestOK(result, updateMedicalBookingSlot)) return;
    onClose();
    if (!isPageOpen()) return;
    const liveChatMessage = noSlotMessage(type, methodKey, product);
    navigate('SCREEN_TODAY', { shouldDisplayLiveChat: true, liveChatMessage });
  }

  function confirm() {
    onConfirm();
    onClose();
  }

  return (
    <Col pt={2}>
      {type.isShowNoSlot && (
        <Button
          type="clear"
          title="I don’t see a slot that I want"
          fontSize={12}
          titleStyle={{ color: color.textSecondary }}
          loading={isBusy}
          onPress={() => run(reportNoSlot)}
        />
      )}
      <Button title="Confirm" disabled={!canConfirm} onPress={confirm} />
    </Col>
  );
}
