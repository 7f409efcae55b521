import { useAppDispatch } from '#/store';
import { type MessageType, notify, takeBackMessage } from '#/store/ui';

type Details = { type?: MessageType; description?: string };

/** Shows flash messages at the top of the screen. */
export function useNotification() {
  const dispatch = useAppDispatch();

  const addMessage = (message: string, { type = 'danger', description }: Details = {}) => {
    dispatch(notify({ message, description, type }));
  };

  return {
    addMessage,
    dismissMessage: () => dispatch(takeBackMessage()),
    /** Shows a form's validation errors, one per line. */
    addValidationMessage(errors: Record<string, string[] | undefined> = {}, details?: Details) {
      addMessage(Object.values(errors).flat().join('\n'), details);
    },
  };
}
