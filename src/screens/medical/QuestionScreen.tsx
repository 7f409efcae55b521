import { useState } from 'react';
import { toIconName } from '#/components/elements/icons/IconName';
import { useInput } from '#/hooks/useInput';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { setQuestionnaireAnswer } from '#/store/entities/medical/medicalQuestionnaires';
import { answerOf, entryOf, withAnswer } from './answers';
import { QuestionHeader } from './controls/texts';
import { MedicalQuestionnaireLayout } from './MedicalQuestionnaireLayout';
import { RefusalOverlay } from './RefusalOverlay';
import { nextStep, type Service, type Step } from './services/Service';
import { useServiceRecord } from './useServiceRecord';
import { useSubmission } from './useSubmission';

/** Shows one step of a service; Next stores its answer, then opens the next step or submits. */
export function QuestionScreen({ service, step }: { service: Service; step: Step }) {
  const { methodKey } = service;
  const { key, question } = step;
  const dispatch = useAppDispatch();
  const record = useServiceRecord(methodKey);
  const { submit, isSubmitting } = useSubmission(service, step);

  const entry = entryOf(record, key);
  const index = entry.index || '';
  const context = { entry, record, stored: answerOf(record, key) };
  const { inputs, setInputs, validation } = useInput(question.initial(context), {
    rules: question.rules,
    hasPagination: question.hasPaging ?? false,
  });
  const { page, limit, ...form } = inputs;
  const refusal = question.refusal?.(form);
  const [isRefused, setIsRefused] = useState(false);

  function handleNext() {
    if (validation.getErrors()) return;
    if (refusal) return setIsRefused(true);

    const fields = question.toAnswer(form, context);
    const answer = fields && { key, index, data: { ...fields, ...(page && { page, limit }) } };
    if (answer) dispatch(setQuestionnaireAnswer({ methodKey, ...answer }));

    const answered = answer ? withAnswer(record, answer) : record;
    const next = nextStep(service, answered, step);
    if (next) navigate(next.route);
    else submit(answered);
  }

  const clearAnswer = () => dispatch(setQuestionnaireAnswer({ methodKey, key, index, data: {} }));

  return (
    <MedicalQuestionnaireLayout
      record={record}
      questionnaire={entry}
      handleOnNext={handleNext}
      handleGoBack={question.isClearedOnBack ? clearAnswer : undefined}
      disableNext={!question.isComplete(form, context)}
      isFooterPinned={question.isFooterPinned}
      isLoading={isSubmitting}
    >
      <QuestionHeader
        icon={question.icon?.(form, context) ?? step.icon ?? toIconName(entry.icon ?? '')}
        title={step.title ?? entry.questions?.default}
        isLarge={step.hasLargeTitle}
      />
      {question.render({ ...context, form, errors: validation.errors ?? {}, change: setInputs })}
      {refusal && (
        <RefusalOverlay {...refusal} isVisible={isRefused} onClose={() => setIsRefused(false)} />
      )}
    </MedicalQuestionnaireLayout>
  );
}
