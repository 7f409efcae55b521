import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { showDialog } from '#/utils/dialogs';

export const askToLeave = (leave: () => void) =>
  showDialog('Do you want to leave the screen?', '', [
    { text: "Don't leave", style: 'cancel' },
    { text: 'Leave', style: 'destructive', onPress: leave },
  ]);

/**
 * Asks before the page closes, if that would lose what she has typed. Not for a tab's page: a change
 * elsewhere that ends with a reset would be held up by a form that she doesn't see.
 */
export function useAskToLeave(isNeeded: boolean) {
  const navigation = useNavigation();
  usePreventRemove(isNeeded, ({ data }) => askToLeave(() => navigation.dispatch(data.action)));
}
