import type { RouteName } from '../../src/routing/routes';
import { button, buttonContaining, press } from '../steps';
import { expect, test } from '../test';
import { openRoute, startAs } from './steps';

/** What another server may not have for a record. */
const OPTIONAL = [
  ...['country', 'roles', 'turtorials', 'firstName', 'notifications', 'myProgress'],
  ...['logs', 'symptoms', 'benefits', 'chartItems', 'journeyCalendarLabel', 'insights'],
  ...['user', 'images', 'group', 'editedAt', 'blockUser', 'current', 'popular'],
  ...['messageBalance', 'expirationMessage', 'doctor', 'snippet', 'fromUser'],
  ...['isHidden', 'topic', 'notification'],
];

const COUNTS = ['likeCount', 'commentCount', 'totalItems'];

const PAGES: [RouteName, object?][] = [
  ['SCREEN_JOURNEY'],
  ['SCREEN_TELEHEALTH_HISTORY'],
  ['SCREEN_APP_NOTIFICATIONS'],
  ['STACK_INSIGHTS'],
  ['SCREEN_TOPIC_DETAIL', { topicId: 1 }],
  ['SCREEN_COMMUNITY_NOTIFICATIONS'],
  ['SCREEN_COMMUNITY_LANGUAGE_SETTING'],
  ['SCREEN_BLOCK_USER'],
  ['SCREEN_DOCTOR_CHAT_MAIN'],
  ['SCREEN_CONVERSATION', { conversationId: 1 }],
  ['STACK_TELEHEALTH'],
];

for (const [title, toMissing, noNotices] of [
  ['writes null for', () => null, {}],
  ['leaves out', () => undefined, undefined],
  ['writes an empty text for', (value: unknown) => (typeof value === 'string' ? '' : null), {}],
] as const) {
  test(`a server that ${title} what a record lacks, and sends counts as text, serves a full day`, async ({
    page,
  }) => {
    await page.route(/\/api\/v1\//, async (route) => {
      const response = await route.fetch();
      const json = JSON.parse(await response.text(), (key, value) => {
        if (OPTIONAL.includes(key)) return toMissing(value);
        return COUNTS.includes(key) ? String(value) : value;
      });
      await route.fulfill({ response, json });
    });
    await page.route(/notification-on-submitting/, (route) =>
      route.fulfill({ json: { data: noNotices } }),
    );
    await startAs(page, 'pill');
    await press(page, 'Log');
    await page.getByRole('checkbox', { name: 'Pill Taken' }).click();
    await press(page, 'Submit Activity');
    await expect(page.getByText('Pill taken', { exact: true })).toBeVisible();

    await press(page, 'Symptoms');
    await page.getByRole('checkbox', { name: 'Cramps' }).click();
    await press(page, 'Submit Symptoms');
    await expect(button(page, 'Submit Symptoms')).toBeHidden();

    for (const [name, params] of PAGES) await openRoute(page, name, params);
    await openRoute(page, 'SCREEN_COMMUNITY_MAIN');
    await expect(page.getByText('Anonymous').first()).toBeVisible();
    await openRoute(page, 'SCREEN_PERSONAL_SETTING');
    await buttonContaining(page, /^Country.*Singapore/).click();
    await press(page, 'Change country');
    await expect(page.getByText('Country successfully changed')).toBeVisible();
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  });
}
