import { useState } from 'react';
import { InputDate } from '#/components/elements/pickers/InputDate';
import { Text } from '#/components/elements/text/Text';
import { Choices } from '#/components/shared/Choices';
import { IUD_ANSWERS } from '#/constants/questionnaireAnswers';
import { useAppDispatch } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import { answerField } from './answerField';
import type { LifespanStep } from './methodSteps';
import { Question } from './Question';
import { useGoToNextQuestion } from './useGoToNextQuestion';

const { HORMONAL, NON_HORMONAL } = IUD_ANSWERS;

export function LifespanQuestion({ title, unit, range, usual, isPreset, typeTitle }: LifespanStep) {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  const preset = isPreset ? usual : undefined;
  const [months, setMonths] = useState(preset);
  const [[type], setType] = useState<string[]>([]);

  const onContinue = () => {
    dispatch(setQuestionnaireData({ key: 'duration', value: months }));
    if (typeTitle) {
      dispatch(setQuestionnaireData({ key: 'isHormonal', value: type === HORMONAL.value }));
    }
    goToNext();
  };

  return (
    <Question
      image="way-direction"
      title={typeTitle ?? title}
      isAnswered={months !== undefined && (!typeTitle || type !== undefined)}
      onContinue={onContinue}
    >
      {typeTitle && (
        <>
          <Choices
            columns={[[HORMONAL], [NON_HORMONAL]]}
            chosen={type ? [type] : []}
            onChange={setType}
            isSingle
          />
          <Text variant="heading" textAlign="center" mt={3}>
            {title}
          </Text>
        </>
      )}
      <InputDate
        style={answerField}
        type={unit}
        range={range}
        defaultValueInMonth={preset}
        defaultPickerValueInMonth={usual}
        onSelected={setMonths}
      />
    </Question>
  );
}
