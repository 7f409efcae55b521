import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTabState } from '#/hooks/useTabState';
import type { AnswerData } from '#/records/medical';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { setQuestionnaireAnswer } from '#/store/entities/medical/medicalQuestionnaires';
import { findErrors } from '#/utils/validation';
import { answerOf, enteredOf, entryOf, withAnswer } from './answers';
import { QuestionHeader } from './controls/texts';
import { MedicalQuestionnaireLayout } from './MedicalQuestionnaireLayout';
import { RefusalOverlay } from './RefusalOverlay';
import { nextStep, type Service, type Step, toAnswer } from './services/Service';
import { useRestart } from './useRestart';
import { useServiceRecord } from './useServiceRecord';
import { useSubmission } from './useSubmission';

/** Shows one step of a service; Next stores its answer, then opens the next step or submits. */
export function QuestionScreen({ service, step }: { service: Service; step: Step }) {
  const { methodKey } = service;
  const { key, question } = step;
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const record = useServiceRecord(methodKey);
  const { submit, isSubmitting } = useSubmission(service, step);

  const entry = entryOf(record, key);
  const index = entry.index || '';
  const context = { entry, record, stored: enteredOf(record, key) };
  const [{ form, givenAt, isChanged }, setAnswer] = useTabState('answer', () => ({
    form: { ...question.initial(context) } as AnswerData,
    givenAt: record.answeredAt?.[key],
    isChanged: false,
  }));
  const restartIfOutdated = useRestart(methodKey, { shown: { [key]: givenAt } });
  const [errors, setErrors] = useState<ReturnType<typeof findErrors<AnswerData>>>();
  const refusal = question.refusal?.(form);
  const [isRefused, setIsRefused] = useState(false);

  function handleNext() {
    if (restartIfOutdated()) return;
    const found = findErrors(form, question.rules?.(form) ?? {});
    setErrors(found);
    if (found) return;
    if (refusal) return setIsRefused(true);

    const written = toAnswer(step, form, { ...context, isChanged });
    if (written) dispatch(setQuestionnaireAnswer({ methodKey, key, index, ...written, givenAt }));

    const answered = written ? withAnswer(record, { key, index, data: written.data }) : record;
    const next = nextStep(service, answered, step);
    if (next) navigate(next.route);
    else submit(answered);
  }

  /** What she has entered is there again when she comes back to the question. */
  const keepEntered = useEffectEvent(() => {
    const written = isChanged && toAnswer(step, form, { ...context, isChanged });
    if (!written) return;
    const answer = { ...written, data: answerOf(record, key) };
    dispatch(setQuestionnaireAnswer({ methodKey, key, index, ...answer, givenAt }));
  });
  useEffect(() => navigation.addListener('beforeRemove', () => keepEntered()), [navigation]);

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
        icon={question.icon?.(form, context) ?? step.icon ?? entry.icon ?? 'generic-icon'}
        title={step.title ?? entry.questions?.default}
        isLarge={step.hasLargeTitle}
      />
      <question.Body
        {...context}
        {...question.props}
        form={form}
        errors={errors ?? {}}
        change={(patch) =>
          setAnswer((latest) => ({
            form: { ...latest.form, ...patch },
            givenAt: Date.now(),
            isChanged: true,
          }))
        }
      />
      {refusal && (
        <RefusalOverlay {...refusal} isVisible={isRefused} onClose={() => setIsRefused(false)} />
      )}
    </MedicalQuestionnaireLayout>
  );
}
