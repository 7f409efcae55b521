import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { Provider, useSelector } from 'react-redux';

const store = configureStore({ reducer: { word: (state = 'Hello') => state } });
const Stack = createNativeStackNavigator();
const First = () => <Text>{useSelector((state) => state.word)}</Text>;

const App = () => (
  <Provider store={store}>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="First" component={First} />
      </Stack.Navigator>
    </NavigationContainer>
  </Provider>
);

registerRootComponent(App);
