import { useAppSelector } from '#/store';
import { InsertionQuestion } from './InsertionQuestion';
import { InsightQuestion } from './InsightQuestion';
import { LifespanQuestion } from './LifespanQuestion';
import { PackStartQuestion } from './PackStartQuestion';
import { PatternQuestion } from './PatternQuestion';
import { TimeQuestion } from './TimeQuestion';
import { useQuestionRoute } from './useWayOn';
import { type MethodRoute, stepAt } from './way';

/** What her method is asked at this route; a method without a question here goes on to the insights. */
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
    case 'time':
      return <TimeQuestion {...step} />;
    case 'lifespan':
      return <LifespanQuestion {...step} />;
    case 'insertion':
      return <InsertionQuestion {...step} />;
    default:
      return <InsightQuestion />;
  }
}
