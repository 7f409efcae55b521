import { useRef, useState } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { useInput } from '#/hooks/useInput';
import { useNotification } from '#/hooks/useNotification';
import { navigate } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  changeProfile,
  getProfile,
  setQuestionnaireAnswer,
} from '#/store/entities/medical/medicalQuestionnaires';
import { entryOf, GENERAL_PROFILE_KEY, lastPurchaseOf } from '../answers';
import { QuestionHeader } from '../controls/texts';
import { MedicalQuestionnaireLayout } from '../MedicalQuestionnaireLayout';
import { nextStep, type Service } from '../services/Service';
import { useMedicalStack } from '../useMedicalStack';
import { useServiceRecord } from '../useServiceRecord';
import { ConfirmInformationForm } from './ConfirmInformationForm';
import { PurchaseNotFoundModal } from './PurchaseNotFoundModal';
import { isStopped, PROFILE_RULES, toProfileAnswer, toProfileForm } from './profileForm';

/** The second screen of every service, on which she confirms who she is. */
export function ProfileScreen({ service }: { service: Service }) {
  const { methodKey, profile } = service;
  const dispatch = useAppDispatch();
  const stack = useMedicalStack();
  const { addMessage, dismissMessage } = useNotification();
  const record = useServiceRecord(methodKey);
  const entry = entryOf(record, GENERAL_PROFILE_KEY);
  const scrollRef = useRef<ScrollViewInstance>(null);
  const [isPurchaseMissing, setIsPurchaseMissing] = useState(false);
  const known = useAppSelector(getProfile);
  const { inputs, setInputs, validation } = useInput(toProfileForm(known), {
    rules: PROFILE_RULES,
    hasPagination: false,
    keepChanges: (changes) => dispatch(changeProfile(changes)),
  });

  function handleNext() {
    const errors = validation.getErrors();
    if (errors?.drugAllergies || errors?.hasDrugAllergies)
      addMessage('Please fill in your drug allergies');
    else dismissMessage();
    // On a small screen the failed field may be out of view.
    if (errors?.fullName || errors?.dateOfBirth || errors?.sex || errors?.hasDrugAllergies)
      scrollRef.current?.scrollTo({ y: 0 });
    else if (errors) scrollRef.current?.scrollToEnd();
    if (errors) return;

    const stopped = isStopped(inputs, profile);
    if (!stopped || profile.stops === 'afterStoring') {
      const answer = { index: entry.index || '', data: toProfileAnswer(inputs, profile) };
      dispatch(setQuestionnaireAnswer({ methodKey, key: GENERAL_PROFILE_KEY, ...answer }));
    }

    const first = nextStep(service, record);
    if (profile.needsLastPurchase && !lastPurchaseOf(record)?.name) setIsPurchaseMissing(true);
    else if (stopped) stack.openSorry(methodKey);
    else if (first) navigate(first.route);
  }

  return (
    <MedicalQuestionnaireLayout
      record={record}
      questionnaire={entry}
      scrollRef={scrollRef}
      handleOnNext={handleNext}
      disableNext={!inputs.photoIDURL}
    >
      <QuestionHeader icon="mobile-tick" title={entry.questions?.default} />
      <ConfirmInformationForm
        saved={toProfileForm({ ...known, changes: {} })}
        inputs={inputs}
        setInputs={setInputs}
        errors={validation.errors}
      />
      <PurchaseNotFoundModal
        entry={entryOf(record, 'PURCHASE_NOT_FOUND')}
        visible={isPurchaseMissing}
        onClose={() => setIsPurchaseMissing(false)}
      />
    </MedicalQuestionnaireLayout>
  );
}
