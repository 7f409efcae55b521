import { METHOD_KEY_NAVIGATE, PROFILE_CHANGED } from '#/constants/medicalServices';
import { useBusy } from '#/hooks/useBusy';
import type { MedicalQuestionnaire } from '#/records/medical';
import type { RecordId } from '#/records/RecordId';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { inBackground } from '#/store/background';
import { bookAppointment } from '#/store/entities/medical/appointments';
import {
  addMedicalQuestionnaire,
  setMethodKey,
  setUserQuestionnaireId,
} from '#/store/entities/medical/medicalQuestionnaires';
import { fetchCurrentUserInfo } from '#/store/entities/users/users';
import { requestFailed, requestOK } from '#/store/results';
import { showDialog } from '#/utils/dialogs';
import { answersOf, type Service, type Step } from './services/Service';
import { useMedicalStack } from './useMedicalStack';

const showReceived = () =>
  showDialog('Request received', 'Thank you. We have received your answers.', [
    { text: 'Go to Telehealth', onPress: () => navigate('SCREEN_TELEHEALTH') },
  ]);

/** Sends a service's answers and leads on to the booking or the checkout. Ignores further presses meanwhile. */
export function useSubmission(service: Service, { isRenewal }: Step) {
  const { methodKey, booksDirectly } = service;
  const dispatch = useAppDispatch();
  const stack = useMedicalStack();
  const { isBusy, run } = useBusy();

  async function bookWithoutSlot(userQuestionnaireId: RecordId) {
    const isPageOpen = rememberPage();
    const result = await dispatch(
      bookAppointment({ data: { startTime: null, userQuestionnaireId } }),
    );
    if (!requestOK(result, bookAppointment) || !isPageOpen()) return;
    const { checkoutURL } = result.payload;
    if (checkoutURL) stack.openCheckout(checkoutURL);
    else showReceived();
  }

  async function send(record: MedicalQuestionnaire) {
    const isPageOpen = rememberPage();
    const { wpAuthUser } = record;
    const data = {
      data: answersOf(service, record),
      wpUserId: wpAuthUser?.wpUserId,
      methodKey,
      wpAuthUser,
    };
    const result = await dispatch(addMedicalQuestionnaire({ data }));
    if (requestFailed(result, addMedicalQuestionnaire)) {
      const mustConfirm = result.payload?.errCode === PROFILE_CHANGED;
      if (mustConfirm && isPageOpen()) stack.resetTo(METHOD_KEY_NAVIGATE[methodKey]);
    }
    if (!requestOK(result, addMedicalQuestionnaire)) return;
    // The answers about who she is are now in her settings, too.
    inBackground(() => dispatch(fetchCurrentUserInfo({ data: {} })));
    if (!isPageOpen()) return;

    const { booking, slotTime, medical } = result.payload;
    if (medical && booking) {
      dispatch(setUserQuestionnaireId({ id: medical.id }));
      dispatch(setMethodKey({ key: methodKey }));
      navigate('SCREEN_APPOINTMENT', {
        type: String(slotTime ?? null),
        ...(isRenewal && { methodKey }),
      });
    } else if (medical && booking === false && booksDirectly) {
      await bookWithoutSlot(medical.id);
    } else {
      showReceived();
    }
  }

  return {
    submit: (record: MedicalQuestionnaire) => run(() => send(record)),
    isSubmitting: isBusy,
  };
}
