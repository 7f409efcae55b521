import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { goBack, navigate, navigationRef } from '#/routing/navigate';
import { createStore } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import { openDialogs } from '#/utils/dialogs';
import { QuestionnaireNavigator } from './QuestionStack';

const Stack = createNativeStackNavigator();
const Tabs = () => null;

test('an answer outlasts a notification that she does not follow, but not her Back', async () => {
  const store = createStore();
  const insight = () => store.getState().questionnaires.postData.data.insight;
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="STACK_MAIN" component={Tabs} />
          <Stack.Screen name="STACK_QUESTIONNAIRE" component={QuestionnaireNavigator} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(() => navigate('STACK_QUESTIONNAIRE'));
  await act(() => navigate('SCREEN_QUESTIONNAIRE_6'));
  store.dispatch(setQuestionnaireData({ key: 'insight', value: ['PMS'] }));

  await act(() => navigate('STACK_MAIN'));
  expect(openDialogs.get()).toMatchObject([{ title: 'Do you want to leave the screen?' }]);
  expect(insight()).toEqual(['PMS']);
  await act(goBack);
  expect(insight()).toBeUndefined();
});
