import type { Locator, Page } from '@playwright/test';
import { openSignedIn, signIn } from '../signIn';
import { buttonContaining, openTab, press } from '../steps';
import { expect, test } from '../test';

/** What is on screen in each frame while `act` runs. */
async function recordFrames(page: Page, act: () => Promise<unknown>) {
  const frames = await page.evaluateHandle(() => {
    const seen: { heading?: string; hills?: number; opacity: number }[] = [];
    const isShown = (element: Element) => element.checkVisibility();
    const look = () => {
      const heading = [...document.querySelectorAll('[role=heading]')].find(isShown);
      const hills = [...document.querySelectorAll('svg[preserveAspectRatio$=slice]')].find(isShown);
      let opacity = 1;
      for (let box = heading; box; box = box.parentElement ?? undefined) {
        opacity *= Number(getComputedStyle(box).opacity);
      }
      seen.push({
        heading: heading?.textContent,
        hills: hills?.getBoundingClientRect().top,
        opacity,
      });
      requestAnimationFrame(look);
    };
    look();
    return seen;
  });
  await act();
  return frames.jsonValue();
}

type Frames = Awaited<ReturnType<typeof recordFrames>>;
const getFaintest = (frames: Frames) => Math.min(...frames.map(({ opacity }) => opacity));

test('from one question to the next nothing blinks, and the landscape stands still', async ({
  page,
  desk,
}) => {
  await desk.skipTours('new@nolu.test');
  await signIn(page, 'new@nolu.test');
  await page.getByRole('checkbox').nth(2).waitFor();
  for (const box of await page.getByRole('checkbox').all()) await box.click();
  const presses = ['Continue', 'Track Periods or Contraception', 'Continue', 'Track Contraception'];
  for (const name of presses) await buttonContaining(page, name).click();
  await page.locator('svg[preserveAspectRatio$=slice]:visible').waitFor();
  // The first landscape fades in.
  await page.evaluate(() => Promise.all(document.getAnimations().map(({ finished }) => finished)));

  for (const [name, heading] of [
    ['Continue', 'My primary contraceptive method is'],
    ['Back', 'What would you like to track on this app?'],
  ] as const) {
    const frames = await recordFrames(page, async () => {
      await press(page, name);
      await page.getByText(heading).waitFor();
      await page.waitForTimeout(300);
    });
    expect(new Set(frames.map(({ heading }) => heading)).size).toBe(2);
    expect(new Set(frames.map(({ hills }) => hills)).size).toBe(1);
    expect(getFaintest(frames)).toBeGreaterThanOrEqual(0.5);
  }
});

test('a page in a tab is at least half visible when she comes back to it', async ({ page }) => {
  await openSignedIn(page, 'pill@nolu.test');
  await openTab(page, 'Telehealth');
  await buttonContaining(page, /^Birth Control Pills/).click();
  const start = buttonContaining(page, /^Get Started/);
  await start.waitFor();
  const frames = await recordFrames(page, async () => {
    await press(page, 'Back');
    await start.waitFor({ state: 'hidden' });
    await page.waitForTimeout(300);
  });
  expect(getFaintest(frames)).toBeGreaterThanOrEqual(0.5);
});

/** How long the page around this element fades in; undefined if it has no animation. */
const fadeTime = (element: Locator) =>
  element.evaluate((start) => {
    for (let box: Element | null = start; box; box = box.parentElement) {
      const { animationName, animationDuration } = getComputedStyle(box);
      if (animationName !== 'none') return animationDuration;
    }
    return undefined;
  });

test('pages fade in after the first press, unless motion is reduced', async ({ page }) => {
  await page.goto('/signin');
  await expect(page.getByText('Welcome to Nolu!')).toBeVisible();
  expect(await fadeTime(page.getByText('Welcome to Nolu!'))).toBe('0s');

  await press(page, 'Forgot Password?');
  const submit = page.getByRole('button', { name: 'Submit' });
  await expect(submit).toBeVisible();
  expect(await fadeTime(submit)).toMatch(/[1-9]/);

  await page.emulateMedia({ reducedMotion: 'reduce' });
  expect(await fadeTime(submit)).toBe('0s');
});
