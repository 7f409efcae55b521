import { push } from '#/platform/push';
import { attempt } from './attempt';
import type { RootState } from './state';

type Readable = { getState(): RootState; subscribe(listener: () => void): unknown };

/** Keeps the app icon's badge equal to the unread count, which is zero when signed out. */
export function showUnreadOnIcon(store: Readable) {
  let shown: number | undefined;
  store.subscribe(() => {
    const { unread } = store.getState().auth;
    if (unread === shown) return;
    shown = unread;
    attempt('showing the unread count', () => push.setBadge(unread ?? 0));
  });
}
