import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import type { SetupAnswers } from '#/store/entities/questionnaires/types';

/** Stepping back from a question takes its answers back. */
export function useBackQuestionnaire(answers: readonly (keyof SetupAnswers)[]) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();

  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        for (const key of answers) dispatch(setQuestionnaireData({ key, value: undefined }));
      }),
    [answers, dispatch, navigation],
  );
}
