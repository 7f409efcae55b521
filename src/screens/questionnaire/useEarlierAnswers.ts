import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { isOffered } from './flow';
import { METHOD_STEPS } from './methodSteps';

/** Her saved answers, if this question was among them: pill and mini-pill ask for the same time. */
export const useEarlierAnswers = (title: string) =>
  useAppSelector((state) => {
    const saved = getCurrentUser(state).userAnswer?.data;
    const key = saved?.contraceptiveMethodKey ?? '';
    const steps = isOffered(key) ? METHOD_STEPS[key] : [];
    return steps.some((step) => step.title === title) ? saved : undefined;
  });
