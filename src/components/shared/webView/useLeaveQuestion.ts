import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { showDialog } from '#/utils/dialogs';

/** Asks before the screen closes: its web page would lose her place. */
export function useLeaveQuestion() {
  const navigation = useNavigation();
  usePreventRemove(true, ({ data }) =>
    showDialog('Do you want to leave the screen?', '', [
      { text: "Don't leave", style: 'cancel' },
      { text: 'Leave', style: 'destructive', onPress: () => navigation.dispatch(data.action) },
    ]),
  );
}
