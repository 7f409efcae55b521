import { DAILY_REMINDER_TIME, DID_AWARE_COMMUNITY_NOTIFICATION } from '#/constants/storageKeys';
import { analyticsService } from '#/platform/analyticsService';
import { push } from '#/platform/push';
import type { PushNotification } from '#/platform/push.types';
import { savedValues } from '#/platform/savedValues';
import { recordServiceCall } from '#/platform/serviceCalls';
import { reportToSentry } from '#/store/errorReports';
import { initBgMessageHandler } from './initBgMessageHandler';
import { PushNotificationManager } from './PushNotificationManager';

jest.mock('#/store/errorReports');

const wrapped = (path: string) =>
  `https://go.nolu.link/?link=${encodeURIComponent(`https://go.nolu.link/${path}`)}`;

afterEach(() => {
  jest.clearAllMocks();
  jest.useRealTimers();
});

describe('in the foreground', () => {
  const { onNotificationReceived } = PushNotificationManager;

  test('each push is shown once, unless it is silent, tapped or from marketing', () => {
    const show = jest.spyOn(push, 'show').mockResolvedValue();
    for (const notification of [
      { title: 'A', data: {} },
      { title: 'A', data: {} },
      { data: { gcm_title: 'B' } },
      { title: 'A', data: {} },
      { data: { deeplink: 'noluapp://today' } },
      { title: 'C', data: {}, userInteraction: true },
      { title: 'D', data: { moengage: 'true' } },
    ]) {
      onNotificationReceived(notification);
    }
    expect(show.mock.calls.map(([{ title }]) => title)).toEqual(['A', 'B', 'A']);
  });

  test("the next day's reminder is shown although it is the same", () => {
    const show = jest.spyOn(push, 'show').mockResolvedValue();
    const reminder = { title: 'Time to take your pill', data: {} };
    for (const now of ['2026-03-20T21:00', '2026-03-20T21:01', '2026-03-21T21:00']) {
      jest.useFakeTimers({ now: new Date(now) });
      onNotificationReceived(reminder);
    }
    expect(show).toHaveBeenCalledTimes(2);
  });

  test('a tapped push is tracked with its page and shortened text', () => {
    const logEvent = jest.spyOn(analyticsService, 'logEvent');
    const data = { deeplink: wrapped('today?country=SG') };
    onNotificationReceived({ body: 'x'.repeat(120), data, userInteraction: true });
    expect(logEvent).toHaveBeenCalledWith('open_notification', {
      notification_name: 'today',
      notification_message: `${'x'.repeat(97)}...`,
      notification_title: '',
    });
  });
});

describe('in the background', () => {
  function receive(notification: PushNotification) {
    const register = jest.spyOn(push, 'onBackgroundMessage');
    initBgMessageHandler();
    return register.mock.lastCall?.[0](notification);
  }

  test('the marketing service gets its push, which only it can show', async () => {
    const data = { moengage: 'true' };
    await receive({ data });
    expect(recordServiceCall).toHaveBeenCalledWith('marketing', 'passFcmPushPayload', data);
  });

  test('a link to a notification history is saved as unseen', async () => {
    const deeplink = wrapped('communityNotification?selectedCategory=CommunityHistory');
    await receive({ data: { deeplink } });
    expect(await savedValues.get(DID_AWARE_COMMUNITY_NOTIFICATION)).toBe(false);
  });

  test.each([
    ['Time to TAKE your pill', '09:00:00', '09:10:59', 0],
    ['Time to TAKE your pill', '09:00:00', '09:11:00', 1],
    ['Time to change your patch', '09:00:00', '08:30:00', 1],
    ['Time to take your pill', '23:58:00', '00:01:00', 0],
    ['Time to take your pill', '00:01:00', '23:58:00', 0],
    ['A doctor replied', '09:00:00', '15:00:00', 0],
  ])('"%s", due at %s and received at %s, makes %i reports', async (title, due, now, reports) => {
    await savedValues.set(DAILY_REMINDER_TIME, new Date(`2026-03-01T${due}`).toISOString());
    jest.useFakeTimers({ now: new Date(`2026-03-20T${now}`) });
    await receive({ title, data: {} });
    expect(reportToSentry).toHaveBeenCalledTimes(reports);
  });
});
