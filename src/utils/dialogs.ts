import { createObservable } from './observable';

export type DialogButton = {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
};

type Dialog = { id: number; title: string; message?: string; buttons: DialogButton[] };

/** The queue. */
export const openDialogs = createObservable<readonly Dialog[]>([]);
let lastId = 0;

/** Queues a dialog from anywhere in the app; `DialogHost` shows them one at a time. */
export function showDialog(
  title: string,
  message?: string,
  buttons: DialogButton[] = [{ text: 'OK' }],
) {
  // Skip duplicates, such as several requests failing for the same reason.
  const open = openDialogs.get();
  if (open.some((dialog) => dialog.title === title && dialog.message === message)) return;
  lastId += 1;
  openDialogs.set([...open, { id: lastId, title, message, buttons }]);
}

export function closeDialog(id: number) {
  openDialogs.set(openDialogs.get().filter((dialog) => dialog.id !== id));
}

export const closeAllDialogs = () => openDialogs.set([]);
