import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { network } from '#/platform/network';
import { goBack, navigate, navigationRef } from '#/routing/navigate';
import { createStore } from '#/store';
import { openDialogs } from '#/utils/dialogs';
import { QuestionnaireNavigator } from './QuestionStack';

const Stack = createNativeStackNavigator();
const Tabs = () => <Text>Today</Text>;

test('going back is blocked while saving, but the app can still navigate', async () => {
  jest.spyOn(network, 'fetchState').mockReturnValue(new Promise(() => undefined));
  render(
    <Provider store={createStore()}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="STACK_QUESTIONNAIRE" component={QuestionnaireNavigator} />
          <Stack.Screen name="STACK_MAIN" component={Tabs} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(() => navigate('SCREEN_QUESTIONNAIRE_FINISH'));
  await act(goBack);
  expect(screen.getByText('Setting up your profile')).toBeVisible();
  expect(openDialogs.get()).toMatchObject([
    { title: expect.stringMatching(/^Updating your profile/) },
  ]);

  await act(() =>
    navigationRef.dispatch(CommonActions.reset({ routes: [{ name: 'STACK_MAIN' }] })),
  );
  expect(screen.getByText('Today')).toBeVisible();
});
