import { isPill } from '#/constants/methods';
import type { BCQuestionnaireDate, BCQuestionnaireStep } from '#/records/checkIn';

/** What a choice hands to the step that it leads to. */
export type StepFlags = { hiddenPrevPack?: boolean; preFilledAll?: boolean };

export type Step = BCQuestionnaireStep &
  StepFlags & {
    /** The option chosen when the step was last left. */
    selectedOption?: string;
    /** Where the back arrow leads. */
    prevStep?: number;
  };

export type Progress = { steps: Step[]; cursor: number };

/** Without `nextStep`, a move goes to the following step and records nothing. */
export type Move = StepFlags & { nextStep?: number; selectedOption?: string };

/** The progress after a move; undefined when there is no step to go to. */
export function moveOn({ steps, cursor }: Progress, move: Move = {}): Progress | undefined {
  const { nextStep, selectedOption, hiddenPrevPack, preFilledAll } = move;
  if (cursor === steps.length - 1 || !steps[nextStep ?? cursor + 1]) return undefined;
  if (nextStep === undefined) return { steps, cursor: cursor + 1 };

  const entered = { prevStep: cursor, selectedOption: undefined, hiddenPrevPack, preFilledAll };
  return {
    cursor: nextStep,
    steps: steps.map((step, index) => {
      if (index === cursor) return { ...step, selectedOption };
      return index === nextStep ? { ...step, ...entered } : step;
    }),
  };
}

export const moveBack = ({ steps, cursor }: Progress): Progress => ({
  steps,
  cursor: steps[cursor]?.prevStep ?? 0,
});

/** Whether the user answered that she has changed her method. */
export function hasChangedMethod(steps: Step[]) {
  const step = steps.find(({ key }) => key === 'STEP_2');
  const option = step?.options?.find(({ value }) => value === step.selectedOption);
  return option?.isChangedMethod === true;
}

/** The dates that a step asks about. */
export const datesOf = ({ hiddenPrevPack }: StepFlags, dates: BCQuestionnaireDate[]) =>
  dates.filter(({ isPreviousPack }) => !(hiddenPrevPack && isPreviousPack));

/** The answer of a check-in that ends without a list or a number; undefined saves nothing. */
export function closingAnswer(step: StepFlags, dates: BCQuestionnaireDate[], method?: string) {
  if (!step.preFilledAll) return [];
  const values = datesOf(step, dates).map(({ value }) => value);
  if (isPill(method)) return values;
  return method === 'THE_PATCH' ? values.slice(-1) : undefined;
}
