import { type RouteProp, useRoute } from '@react-navigation/native';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { saveMethodChangeMisc } from '#/store/tracking/setUp';
import { nextRoute, type QuestionRoute } from './flow';

export const useQuestionRoute = <Route extends QuestionRoute>() =>
  useRoute<RouteProp<Record<Route, undefined>>>().name;

/** Goes to the next question, based on the store's state at the time of the call. */
export function useGoToNextQuestion() {
  const route = useQuestionRoute();
  const dispatch = useAppDispatch();

  return () =>
    dispatch((_, getState) => {
      const next = nextRoute(route, getState().questionnaires);
      if (next) navigate(next);
      else dispatch(saveMethodChangeMisc());
    });
}
