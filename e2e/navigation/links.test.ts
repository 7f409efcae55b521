import type { Page } from '@playwright/test';
import { deepLinkConfig } from '../../src/navigation/links';
import { buttonByPrefix, pressByPrefix } from '../settings/steps';
import { expect, test } from '../test';
import { LINKS } from './linkTable';
import { expectRoute, openRoute, startAs } from './steps';

/** The path patterns of a part of the link configuration. */
function pathsIn(entry: string | { path?: string; screens?: object }): string[] {
  if (typeof entry === 'string') return [entry];
  return entry.path ? [entry.path] : Object.values(entry.screens ?? {}).flatMap(pathsIn);
}

const firstSegment = (path: string) => path.split(/[/?]/)[0];
const text = (page: Page, content: string | RegExp) =>
  page.getByText(content).filter({ visible: true }).first();

test('the table has one link for each path', () => {
  const tested = Object.values(LINKS).flatMap((links) => links.map(([path]) => firstSegment(path)));
  expect(tested.sort()).toEqual(pathsIn({ screens: deepLinkConfig }).map(firstSegment).sort());
});

for (const [account, links] of Object.entries(LINKS)) {
  test(`each link opens its page at launch: ${account}`, async ({ page }) => {
    test.slow();
    if (account !== 'signedOut') await startAs(page, account);
    for (const [path, route, content] of links) {
      await page.goto(`/${path}`);
      await expectRoute(page, route);
      await expect(text(page, content), path).toBeVisible();
    }
  });
}

test('a telehealth link waits for her membership, also through a failure', async ({
  page,
  desk,
}) => {
  await startAs(page, 'pill');
  await desk.fault({ path: 'telehealth-intros', status: 500 });
  await page.goto('/telehealthProduct/sg-hiv-test');
  await expect(page.getByText("We couldn't load telehealth.")).toBeVisible();
  await desk.endFaults();
  await pressByPrefix(page, 'Try again');
  await expect(text(page, 'We Collect')).toBeVisible();
});

test('a country change opens and closes telehealth, doctor chat and links', async ({
  page,
  desk,
}) => {
  async function moveTo(country: string) {
    await openRoute(page, 'SCREEN_PERSONAL_SETTING');
    await pressByPrefix(page, /^Country [A-Z]/);
    await page.getByRole('combobox', { name: 'Country' }).selectOption(country);
    await pressByPrefix(page, 'Change country');
    await expect(buttonByPrefix(page, `Country ${country}`)).toBeVisible();
  }
  async function tapSingaporeLink(title: string) {
    const data = { deeplink: 'noluapp://insight?country=SG' };
    await desk.post('push', { email: 'pill@nolu.test', title, data });
    await pressByPrefix(page, title);
  }
  async function expectTab(
    route: 'STACK_TELEHEALTH' | 'SCREEN_DOCTOR_CHAT_MAIN',
    content: string | RegExp,
  ) {
    await openRoute(page, route);
    await expect(text(page, content)).toBeVisible();
  }
  await startAs(page, 'pill');
  await expectTab('STACK_TELEHEALTH', 'All Services');

  await moveTo('United States');
  await expectTab('STACK_TELEHEALTH', "Let's get started");
  await expectTab('SCREEN_DOCTOR_CHAT_MAIN', /unavailable in your region/);
  await tapSingaporeLink('While away');
  await expectRoute(page, 'SCREEN_TODAY');
  await expect(text(page, 'Now Available on Amazon')).toBeVisible();

  await moveTo('Singapore');
  await expectTab('STACK_TELEHEALTH', 'All Services');
  await expectTab('SCREEN_DOCTOR_CHAT_MAIN', '5 messages');
  await tapSingaporeLink('Back home');
  await expectRoute(page, 'SCREEN_INSIGHTS');
});
