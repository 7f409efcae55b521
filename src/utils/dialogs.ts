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

/** Queues a dialog from anywhere in the app; `DialogHost` shows them one at a time. */
export function showDialog(
  title: string,
  message?: string,
  buttons: DialogButton[] = [{ text: 'OK' }],
) {
  // Skip duplicates, such as several requests failing for the same reason.
  if (open.some((dialog) => dialog.title === title && dialog.message === message)) return;
  lastId += 1;
  change([...open, { id: lastId, title, message, buttons }]);
}

export function closeDialog(id: number) {
  change(open.filter((dialog) => dialog.id !== id));
}

export const closeAllDialogs = () => change([]);

/** The queue as an external store, for `useSyncExternalStore`. */
export const openDialogs = {
  get: () => open,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
