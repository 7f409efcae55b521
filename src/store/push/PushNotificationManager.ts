import { FB_PARAMS_MAX_LENGTH, trackEvent } from '#/platform/analytics';
import { DYNAMIC_LINK } from '#/platform/dynamicLink';
import { liveChatScreen } from '#/platform/liveChat';
import { passMarketingPush } from '#/platform/marketing';
import { push } from '#/platform/push';
import type { PushListener, PushNotification } from '#/platform/push.types';
import { navigationRef } from '#/routing/navigate';
import { attempt } from '#/store/attempt';
import { inBackground } from '#/store/background';
import { today } from '#/utils/dates';
import { parseFirebaseDeepLink } from '#/utils/links';
import { getDeepLink, textOf } from '#/utils/pushData';
import { truncateString } from '#/utils/text';

/** `userInteraction`: the user tapped it. Otherwise it has just arrived in the foreground. */
export type ReceivedNotification = PushNotification & { userInteraction?: boolean };

let latestNotification = '';
let forward: ((notification: ReceivedNotification) => void) | undefined;
const arrivalListeners = new Set<PushListener>();

/** That conversation shows its new messages itself. */
function isInOpenConversation(link = '') {
  if (link.includes('shouldDisplayLiveChat')) return liveChatScreen.get().isOpen;
  const open = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.params : undefined;
  const [, linked] = /(?:doctor|nfw)Message\/(\d+)/.exec(parseFirebaseDeepLink(link)) ?? [];
  return open && 'conversationId' in open && String(open.conversationId) === linked;
}

function showOnce({ data, ...notification }: PushNotification) {
  const title = notification.title || textOf(data.gcm_title) || '';
  const body = notification.body || textOf(data.gcm_alert) || '';
  // The same push can arrive twice. Tomorrow's reminder has the same text, too, but is a new one.
  const key = JSON.stringify([title, body, data.deeplink, today()]);
  // The marketing service shows its own messages, and a push without text is for the app alone.
  if (data.moengage || !(title || body) || key === latestNotification) return;
  latestNotification = key;
  if (isInOpenConversation(getDeepLink(data))) return;
  const channelId = notification.channelId ?? textOf(data.moe_channel_id);
  attempt('showing a notification', () =>
    push.show({ title, body, data, channelId, sound: notification.sound }),
  );
}

function linkName(link: string) {
  const address = parseFirebaseDeepLink(link).replace(/[?#].*/s, '');
  return address.split(address.startsWith(DYNAMIC_LINK) ? DYNAMIC_LINK : 'link/')[1];
}

function trackOpened({ title, body, data }: PushNotification) {
  const link = getDeepLink(data);
  trackEvent('open_notification', {
    notification_name: link ? linkName(link) : 'NONE',
    notification_message: truncateString(body, FB_PARAMS_MAX_LENGTH) || 'NONE',
    notification_title: truncateString(title, FB_PARAMS_MAX_LENGTH),
  });
}

/** The server withdraws a reminder once its reason is settled. */
function dismissWithdrawn({ data }: PushNotification) {
  const tag = textOf(data.withdrawn);
  if (!tag) return;
  latestNotification = '';
  attempt('removing a notification', () => push.dismissTagged(tag));
}

function onNotificationReceived(notification: ReceivedNotification) {
  passMarketingPush(notification.data);
  if (notification.userInteraction) {
    trackOpened(notification);
  } else {
    showOnce(notification);
    dismissWithdrawn(notification);
    inBackground(() => {
      for (const listener of arrivalListeners) listener(notification);
    });
  }
  forward?.(notification);
}

/** The one handler of notifications while the app runs. */
export const PushNotificationManager = {
  initialize() {
    push.onMessage(onNotificationReceived);
    push.onOpen((opened) => onNotificationReceived({ ...opened, userInteraction: true }));
    return push.init();
  },
  onNotificationReceived,
  /** Removes the notifications that are still showing, for a sign-out. */
  clear() {
    latestNotification = '';
    return push.dismissAll();
  },
  /** Link handling sees every notification through this. A later function replaces an earlier. */
  setNotificationForwardingFunction(next: typeof forward) {
    forward = next;
  },
  /** Calls a screen for each push that arrives in the foreground. Returns the unsubscribe. */
  onArrival(listener: PushListener) {
    arrivalListeners.add(listener);
    return () => {
      arrivalListeners.delete(listener);
    };
  },
};
