import { useAppSelector } from '#/store';
import { DateTimeQuestion } from './DateTimeQuestion';
import { type MethodRoute, stepAt } from './flow';
import { InsightQuestion } from './InsightQuestion';
import { LifespanQuestion } from './LifespanQuestion';
import { PackStartQuestion } from './PackStartQuestion';
import { PatternQuestion } from './PatternQuestion';
import { useQuestionRoute } from './useGoToNextQuestion';

/** The method's question for this route, or the insight question if it has none. */
export function MethodStepQuestion() {
  const route = useQuestionRoute<MethodRoute>();
  const key = useAppSelector(
    ({ questionnaires }) => questionnaires.postData.contraceptiveMethodKey,
  );
  const { step } = stepAt(route, key);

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
