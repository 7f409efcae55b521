import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { askToLeave } from './useAskToLeave';

/** Asks before a tapped notification closes the page, which would lose what she does there. */
export function useAskBeforeNotification(isNeeded = true) {
  const navigation = useNavigation();
  const { key } = useRoute();
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        const { action } = event.data;
        // What is on the pages beneath has been sent or stored.
        const isLast = navigation.getState()?.routes.at(-1)?.key === key;
        if (!isNeeded || !isLast || action.type !== 'NAVIGATE') return;
        event.preventDefault();
        askToLeave(() => navigation.dispatch(action));
      }),
    [navigation, key, isNeeded],
  );
}
