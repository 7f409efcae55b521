import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ToggleRoundIcon } from '#/components/elements/buttons/ToggleRoundIcon';
import { InputDate } from '#/components/elements/pickers/InputDate';
import { cardRadius, color, spacing } from '#/constants/theme';
import type { UserAction } from '#/records/actionPlans';
import type { BCQuestionnaireDate, CheckInAnswer } from '#/records/checkIn';
import { runAction } from '#/store/actionButtons';
import { type Answers, allTaken, DateRows, takenValues } from './DateRows';
import { datesOf, type Move, type Step } from './progress';
import { SmallText, StepLayout } from './StepLayout';

export type StepProps = {
  step: Step;
  dates: BCQuestionnaireDate[];
  isMethodChanged: boolean;
  isBusy: boolean;
  onNext: (move?: Move) => void;
  onBack: () => void;
  onSubmit: (answer: CheckInAnswer) => void;
  onFinish: () => void;
};

const targetOf = (action?: Pick<UserAction, 'params'>) =>
  typeof action?.params === 'number' ? action.params : undefined;

export const Welcome = ({ step, onNext }: StepProps) => (
  <StepLayout step={step} icon={step.icon} onAction={() => onNext()} />
);

export const Complete = ({ step, isBusy, onFinish }: StepProps) => (
  <StepLayout step={step} icon="welcome-calendar" isBusy={isBusy} onAction={onFinish} />
);

export function Question({ step, isMethodChanged, onNext, onBack }: StepProps) {
  const { options = [] } = step;
  const [chosen, setChosen] = useState(options.find(({ value }) => value === step.selectedOption));
  const question = (isMethodChanged && step.questionChangedMethod) || step.question;
  const description = (isMethodChanged && step.descriptionChangedMethod) || step.description;

  function next() {
    if (!chosen?.value) return;
    const { value, userAction, userActionQ3No, hiddenPrevPack, preFilledAll } = chosen;
    // An option's 0 means the following step.
    const nextStep = targetOf(userActionQ3No ?? userAction) || undefined;
    onNext({ selectedOption: value, nextStep, hiddenPrevPack, preFilledAll });
  }

  return (
    <StepLayout
      step={{ ...step, question, description }}
      disabled={!chosen}
      onBack={onBack}
      onAction={(action) => runAction(action, { NEXT: next })}
    >
      <SmallText text={step.description_2} />
      <View role="radiogroup" aria-label={question} style={styles.options}>
        {options.map((option) => (
          <ToggleRoundIcon
            key={option.value}
            role="radio"
            label={option.label}
            iconProps={{ name: option.icon }}
            isChecked={option === chosen}
            onPress={() => setChosen(option)}
            containerStyle={styles.option}
          />
        ))}
      </View>
    </StepLayout>
  );
}

export function IndicatePill({ step, dates, isMethodChanged, onSubmit, ...props }: StepProps) {
  const shown = datesOf(step, dates);
  const [changed, setChanged] = useState<Answers>();
  const answers = changed ?? (step.preFilledAll ? allTaken(shown) : {});
  // With both flags, the server accepts the rows as they are.
  const canSave = changed || (step.preFilledAll && step.hiddenPrevPack) || shown.length === 0;

  return (
    <StepLayout
      step={step}
      disabled={!canSave}
      isBusy={props.isBusy}
      onBack={props.onBack}
      onAction={() => onSubmit(takenValues(shown, answers))}
    >
      <DateRows
        dates={shown}
        answers={answers}
        previousPackTitle={isMethodChanged ? 'Protection prior to current pack' : undefined}
        onChange={setChanged}
      />
    </StepLayout>
  );
}

export function IndicatePatch({ step, dates, isBusy, onBack, onSubmit }: StepProps) {
  const [days, setDays] = useState(0);
  const most = Number(dates.at(-1)?.value) || 0;

  return (
    <StepLayout step={step} isBusy={isBusy} onBack={onBack} onAction={() => onSubmit([days])}>
      <InputDate
        type="day"
        range={[0, most + 1]}
        defaultValueInMonth={0}
        onSelected={setDays}
        style={styles.days}
      />
    </StepLayout>
  );
}

export function Confirm({ step, dates, isBusy, onNext, onSubmit }: StepProps) {
  const answers = allTaken(dates);
  return (
    <StepLayout
      step={step}
      isBusy={isBusy}
      onAction={(action) =>
        runAction(action, {
          NEXT: () => onSubmit(takenValues(dates, answers)),
          BACK: (userAction) => onNext({ nextStep: targetOf(userAction) ?? step.prevStep ?? 0 }),
        })
      }
    >
      <DateRows dates={dates} answers={answers} />
    </StepLayout>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: spacing[4] },
  option: { width: '33%', paddingHorizontal: spacing[1] },
  days: { borderWidth: 1, borderRadius: cardRadius, borderColor: color.line },
});
