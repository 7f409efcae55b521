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
import { useEarlierAnswers } from './useEarlierAnswers';
import { useGoToNextQuestion } from './useGoToNextQuestion';

const { HORMONAL, NON_HORMONAL } = IUD_ANSWERS;

export function LifespanQuestion({ title, unit, range, usual, isPreset, typeTitle }: LifespanStep) {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  const earlier = useEarlierAnswers(title);
  const [[type], setType] = useState<string[]>([]);
  // A hormonal IUD doesn't last as long as a copper one.
  const isShorter = earlier?.isHormonal === false && type === HORMONAL.value;
  const own = isShorter ? undefined : earlier?.duration;
  const preset = isPreset ? (own ?? usual) : undefined;
  const [chosen, setChosen] = useState<number>();
  const months = chosen ?? preset;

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
            onChange={(types) => {
              setType(types);
              // A length that she chose after another type belongs to that.
              if (type && types[0] !== type) setChosen(undefined);
            }}
            isSingle
          />
          <Text variant="heading" textAlign="center" mt={3}>
            {title}
          </Text>
        </>
      )}
      <InputDate
        key={`${type} ${preset}`}
        style={answerField}
        type={unit}
        range={range}
        defaultValueInMonth={months}
        defaultPickerValueInMonth={usual}
        onSelected={setChosen}
      />
    </Question>
  );
}
