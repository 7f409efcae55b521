import {
  doubleTextSize,
  expectAccessible,
  findViolations,
  pressByKeyboard,
  tabTo,
} from '../access';
import { expect, test } from '../test';

test.beforeEach(({ page }) => doubleTextSize(page));

test('at 200 % text the kit passes axe, also under stacked sheets', async ({ page }) => {
  await page.goto('/kit');
  await expect(page.getByRole('combobox', { name: 'Country' })).toHaveCSS('font-size', '28px');
  const date = await page.getByRole('button', { name: /^Logged at/ }).boundingBox();
  expect(date?.x).toBeGreaterThan(0);

  await page.getByRole('button', { name: 'Open sheet 1' }).press('Enter');
  await pressByKeyboard(page.getByRole('button', { name: 'Open sheet 2' }));
  await expect(page.getByRole('textbox', { name: 'Note 2' })).toBeFocused();
  // Axe needs longer for this page than `expectAccessible` waits.
  expect(await findViolations(page)).toEqual([]);
});

test('the dev desk works by keyboard at 200 % text', async ({ page }) => {
  await page.goto('/dev');
  await pressByKeyboard(page.getByRole('button', { name: 'Make unreachable' }));
  await expect(page.getByRole('status')).toHaveText('The server is unreachable');
  await expect(page.getByRole('status')).toBeInViewport();
  await expectAccessible(page);
});

test('with forced colours, a switch and a chosen answer still look different', async ({ page }) => {
  await page.emulateMedia({ forcedColors: 'active', reducedMotion: 'reduce' });
  await page.goto('/kit');
  for (const control of [
    page.getByRole('switch', { name: 'Remind me every day' }),
    page.getByRole('button', { name: 'No', exact: true }),
  ]) {
    const draw = async () => {
      await control.blur();
      await page.mouse.move(0, 0);
      return (await control.screenshot()).toString('base64');
    };
    const before = await draw();
    expect(await draw()).toBe(before);
    await control.click();
    await expect.poll(draw).not.toBe(before);
  }
});

test('with forced colours, buttons and the focus are drawn with lines', async ({ page }) => {
  await page.emulateMedia({ forcedColors: 'active' });
  await page.goto('/kit');
  const ask = page.getByRole('button', { name: 'Ask', exact: true });
  await expect(ask).toHaveCSS('border-top-width', '1px');
  const field = page.getByRole('textbox', { name: 'Anything your doctor should know' });
  await tabTo(field);
  await expect(field).toHaveCSS('outline', /solid 2px$/);
  await pressByKeyboard(page.getByRole('button', { name: /^First day/ }));
  const wheel = page.getByRole('slider', { name: 'Year' });
  await tabTo(wheel);
  await expect(wheel).toHaveCSS('outline', /solid 2px$/);
});
