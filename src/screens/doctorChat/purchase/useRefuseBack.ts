import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Ignores the system's back button; the screen is left through its own buttons. */
export function useRefuseBack() {
  const navigation = useNavigation();
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (event.data.action.type === 'GO_BACK') event.preventDefault();
      }),
    [navigation],
  );
}
