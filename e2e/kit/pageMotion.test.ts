import type { Locator } from '@playwright/test';
import { press } from '../steps';
import { expect, test } from '../test';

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
