import type { Page } from '@playwright/test';
import { signIn } from '../signIn';
import { buttonContaining } from '../steps';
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
  await expect(page.locator('svg[preserveAspectRatio$=slice]')).toBeVisible();

  const frames = await recordFrames(page, async () => {
    await buttonContaining(page, 'Continue').click();
    await page.getByText('My primary contraceptive method is').waitFor();
    await page.waitForTimeout(300);
  });
  expect(new Set(frames.map(({ heading }) => heading)).size).toBe(2);
  expect(new Set(frames.map(({ hills }) => hills)).size).toBe(1);
  expect(Math.min(...frames.map(({ opacity }) => opacity))).toBeGreaterThanOrEqual(0.5);
});
