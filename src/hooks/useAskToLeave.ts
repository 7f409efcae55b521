import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { showDialog } from '#/utils/dialogs';

export const askToLeave = (leave: () => void) =>
  showDialog('Do you want to leave the screen?', '', [
    { text: "Don't leave", style: 'cancel' },
    { text: 'Leave', style: 'destructive', onPress: leave },
  ]);

/** Asks before the page closes, if that would lose what she has typed. */
export function useAskToLeave(isNeeded: boolean) {
  const navigation = useNavigation();
  usePreventRemove(isNeeded, ({ data }) => askToLeave(() => navigation.dispatch(data.action)));
}
