import { useAppDispatch } from '#/store';
import { type MessageType, notify, takeBackMessage } from '#/store/ui';

type Details = { type?: MessageType; description?: string };

/** Tells the user something at the top of the screen. */
export function useNotification() {
  const dispatch = useAppDispatch();

  const addMessage = (message: string, { type = 'danger', description }: Details = {}) => {
    dispatch(notify({ message, description, type }));
  };

  return {
    addMessage,
    /** What she was told is no longer so. */
    dismissMessage: () => dispatch(takeBackMessage()),
    /** Tells everything that is wrong with a form, a line for each. */
    addValidationMessage(errors: Record<string, string[] | undefined> = {}, details?: Details) {
      addMessage(Object.values(errors).flat().join('\n'), details);
    },
  };
}
