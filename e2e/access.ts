import AxeBuilder from '@axe-core/playwright';
import type { Locator, Page } from '@playwright/test';
import { palette } from '../src/constants/theme';
import { expect } from './test';

/** Sets the browser's text size to 200 %. Call it before opening the app. */
export async function doubleTextSize(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Page.enable');
  await session.send('Page.setFontSizes', { fontSizes: { standard: 32 } });
}

const MAX_TAB_PRESSES = 120;

/** Presses Tab until the control has the focus. */
export async function tabTo(control: Locator) {
  await expect(control).toBeVisible();
  await expect(control).toBeEnabled();
  for (let presses = 0; presses < MAX_TAB_PRESSES; presses += 1) {
    if (await control.evaluate((element) => element === document.activeElement)) return;
    await control.page().keyboard.press('Tab');
  }
  throw new Error(`Tab does not reach ${control}`);
}

/** Reaches a control with Tab and activates it. */
export async function pressByKeyboard(control: Locator, key = 'Enter') {
  await tabTo(control);
  await control.page().keyboard.press(key);
}

/** Reaches a field with Tab and types into it. */
export async function typeByKeyboard(field: Locator, text: string) {
  await tabTo(field);
  await field.page().keyboard.type(text);
}

/** The brand's design fixes these text colours, although they miss the contrast limit. */
const BRAND_TEXT_COLORS = [palette.edward, palette.lightGrey];

const hasBrandColor = (page: Page, selector: string) =>
  page.evaluate(
    ({ selector, colors }) => {
      const element = document.querySelector(selector);
      // The browser writes each colour in the notation of computed styles.
      const { style } = document.createElement('span');
      return colors.some((color) => {
        style.color = color;
        return element !== null && getComputedStyle(element).color === style.color;
      });
    },
    { selector, colors: BRAND_TEXT_COLORS },
  );

/** Axe's serious and critical findings, one line per element. */
export async function findViolations(page: Page) {
  const { violations, incomplete } = await new AxeBuilder({ page })
    .options({ iframes: false })
    .analyze();
  // Axe is never sure of a control that the keyboard reaches in a hidden page.
  const reachable = incomplete.filter(({ id }) => id === 'aria-hidden-focus');
  const findings: string[] = [];
  for (const { id, impact, nodes } of [...violations, ...reachable]) {
    if (impact !== 'serious' && impact !== 'critical') continue;
    for (const { target, any, html } of nodes) {
      if (id === 'color-contrast' && (await hasBrandColor(page, String(target)))) continue;
      // A picker wheel's rows are scrolled by the keys of the slider around them.
      if (id === 'scrollable-region-focusable' && html.includes('tabindex="-1"')) continue;
      findings.push(
        `${id}: ${any[0]?.message ?? ''} ${html.replace(/ (class|style)="[^"]*"/g, '')}`,
      );
    }
  }
  return findings;
}

/**
 * Retries, because a page that is still fading in has too little contrast. On a busy machine one run
 * of axe can take over ten seconds.
 */
export const expectAccessible = (page: Page) =>
  expect.poll(() => findViolations(page), { timeout: 40_000 }).toEqual([]);
