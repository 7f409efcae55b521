import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';

/** The answers to start from when she changes how she uses her method. */
export const useSavedAnswers = () =>
  useAppSelector((state) => {
    const saved = getCurrentUser(state).userAnswer?.data;
    const { contraceptiveMethodKey } = state.questionnaires.postData;
    return saved?.contraceptiveMethodKey === contraceptiveMethodKey ? saved : undefined;
  });
