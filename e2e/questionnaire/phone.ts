import { act } from '@testing-library/react-native';
import { NAVIGATORS } from '#/routing/routes';
import { store } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import { updateCurrentUser } from '#/store/entities/users/users';
import { open, phoneTest, see } from '../phone/driver';

phoneTest('opens every set-up question', 'invited@nolu.test', async () => {
  const method = { key: 'contraceptiveMethodKey', value: 'THE_PILL' } as const;
  await act(() => store.dispatch(setQuestionnaireData(method)));
  // The last route saves the answers.
  for (const route of NAVIGATORS.STACK_PERIOD_INTRODUCTION.slice(0, -1)) await open(route);
});

phoneTest('opens the first set-up after the consent', 'new@nolu.test', async () => {
  await act(() => store.dispatch(updateCurrentUser({ data: { isConsentAccepted: true } })));
  await open('STACK_QUESTIONNAIRE');
  await see('Track Periods or Contraception');
});

phoneTest('opens the questions that change her tracking', 'pill@nolu.test', async () => {
  await open('STACK_CHANGE_METHOD_QUESTIONNAIRE');
  await open('STACK_CHANGE_TRACKING');
});
