import { useFocusEffect } from '@react-navigation/native';
import { BackHandler, Platform } from 'react-native';
import { showDialog } from '#/utils/dialogs';

function askBeforeLeaving() {
  showDialog('Are you sure', 'Do you really want to exit?', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'YES', onPress: () => BackHandler.exitApp() },
  ]);
  return true;
}

function listen() {
  const listener = BackHandler.addEventListener('hardwareBackPress', askBeforeLeaving);
  return () => listener.remove();
}

const doNothing = () => undefined;

/** Asks for confirmation before Android's back button exits the app. */
export const useBackButtonHandler = () =>
  useFocusEffect(Platform.OS === 'android' ? listen : doNothing);
