export type DialogButton = {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
};

type Dialog = { id: number; title: string; message?: string; buttons: DialogButton[] };

let open: readonly Dialog[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function change(next: readonly Dialog[]) {
  open = next;
  for (const listener of listeners) listener();
}

/** Asks or tells the user something from anywhere in the app; the dialog host shows one after another. */
export function showDialog(
  title: string,
  message?: string,
  buttons: DialogButton[] = [{ text: 'OK' }],
) {
  // Several requests that fail for one reason say so once.
  if (open.some((dialog) => dialog.title === title && dialog.message === message)) return;
  lastId += 1;
  change([...open, { id: lastId, title, message, buttons }]);
}

export function closeDialog(id: number) {
  change(open.filter((dialog) => dialog.id !== id));
}

/** For the dialog host, in the form that `useSyncExternalStore` takes. */
export const openDialogs = {
  get: () => open,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
