import { useEffect, useState } from 'react';
import { useAppSelector } from '#/store';
import { DateTimeQuestion } from './DateTimeQuestion';
import { isOffered, type MethodRoute, stepAt } from './flow';
import { InsightQuestion } from './InsightQuestion';
import { LifespanQuestion } from './LifespanQuestion';
import { PackStartQuestion } from './PackStartQuestion';
import { PatternQuestion } from './PatternQuestion';
import { useQuestionRoute } from './useGoToNextQuestion';

const NUMBERS: Record<MethodRoute, string> = {
  SCREEN_QUESTIONNAIRE_4: '4',
  SCREEN_QUESTIONNAIRE_5: '5',
  SCREEN_QUESTIONNAIRE_5_A: '5.A',
};

/** The method's question for this route, or the insight question if it has none. */
export function MethodStepQuestion() {
  const route = useQuestionRoute<MethodRoute>();
  const key = useAppSelector(
    ({ questionnaires }) => questionnaires.postData.contraceptiveMethodKey,
  );
  const { step } = stepAt(route, key);
  const [wasOpenedWithMethod] = useState(isOffered(key));

  useEffect(() => {
    if (__DEV__ && !wasOpenedWithMethod) {
      console.warn(`Debugging questionnaire ${NUMBERS[route]} without require param!`);
    }
  }, [route, wasOpenedWithMethod]);

  switch (step?.asks) {
    case 'pattern':
      return <PatternQuestion {...step} />;
    case 'packStart':
      return <PackStartQuestion {...step} />;
    case 'lifespan':
      return <LifespanQuestion {...step} />;
    case 'insertion':
    case 'time':
      return <DateTimeQuestion {...step} />;
    default:
      return <InsightQuestion />;
  }
}
