import type { Locator, Page } from '@playwright/test';
import { draftTopic } from '../community/steps';
import { openSettings, pressByPrefix } from '../settings/steps';
import { openSignedIn } from '../signIn';
import { button, holdRequests, openTab, press } from '../steps';
import { expect, test } from '../test';

/** Sends a request whose success leads to another page, and returns what the page beneath shows. */
type Submit = (page: Page) => Promise<Locator>;

const SUBMITS: Record<string, [url: RegExp, submit: Submit]> = {
  'a change of trackers': [
    /\/user-answers\?/,
    async (page) => {
      await openSettings(page, 'both@nolu.test', 'Tracker Options', /^Tracker \w/);
      await pressByPrefix(page, /^Period$/, 'Save');
      return button(page, /^Tracker \w/);
    },
  ],
  'a new topic': [
    /\/groups\//,
    async (page) => {
      await draftTopic(page);
      await press(page, 'Submit');
      return button(page, 'Start a new topic');
    },
  ],
  'a request for an appointment': [
    /\/chats\/messages\?/,
    async (page) => {
      await openSignedIn(page, 'employee@nolu.test');
      await openTab(page, 'Get Care');
      await press(page, 'Pregnancy & Postpartum', /^Feeding your baby/, /^Midwife/);
      await press(page, /^Request appointment/);
      return button(page, /^Midwife/);
    },
  ],
};

for (const [title, [url, submit]] of Object.entries(SUBMITS)) {
  test(`the late success of ${title} leaves her on the page that she went back to`, async ({
    page,
  }) => {
    const release = await holdRequests(page, 'POST', url);
    const pageBeneath = await submit(page);
    const responded = page.waitForResponse(
      (response) => response.request().method() === 'POST' && url.test(response.url()),
    );
    await press(page, 'Back');
    await expect(pageBeneath).toBeVisible();
    release();
    expect((await responded).ok()).toBe(true);
    await page.waitForLoadState('networkidle');
    await expect(pageBeneath).toBeVisible();
  });
}
