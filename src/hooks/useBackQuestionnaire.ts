import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { SetupAnswers } from '#/records/questionnaires';
import { useAppDispatch } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';

/** Clears a question's answers when the user navigates back from it. */
export function useBackQuestionnaire(answers: readonly (keyof SetupAnswers)[]) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();

  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ defaultPrevented }) => {
        if (defaultPrevented) return;
        for (const key of answers) dispatch(setQuestionnaireData({ key, value: undefined }));
      }),
    [answers, dispatch, navigation],
  );
}
