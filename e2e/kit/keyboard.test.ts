import type { Page } from '@playwright/test';
import { expect, test } from '../test';

/** Activates a button with the keyboard. */
async function open(page: Page, name: string | RegExp) {
  const button = page.getByRole('button', { name });
  await button.press('Enter');
  return button;
}

test.beforeEach(async ({ page, desk }) => {
  // With the server on real time, only this hook shifts the browser's clock.
  await desk.reset();
  await page.clock.install({ time: '2027-03-15T12:00:00+08:00' });
  await page.goto('/kit');
});

const PICKS = [
  {
    what: 'a date',
    field: /^First day/,
    turns: { Day: ['ArrowDown', 'ArrowDown'], Month: ['ArrowDown'], Year: ['PageUp'] },
    shows: '06 / February / 2022',
  },
  {
    what: 'the last day of a month in which Singapore changed its time',
    field: /^First day/,
    turns: { Month: ['End'], Year: [...Array(9).fill('PageUp'), 'ArrowUp'], Day: ['End'] },
    shows: '31 / December / 1981',
  },
  {
    what: 'a typed date, although June has no 31st',
    field: /^First day/,
    turns: { Day: [...'31'], Month: [...'jul'], Year: [...'1986', ...'1985'] },
    shows: '31 / July / 1985',
  },
  {
    what: 'a typed date whose day and month have not come this year',
    field: /^Date of birth/,
    turns: { Day: [...'31'], Month: [...'may'], Year: [...'1985'] },
    shows: 'May 31, 1985',
  },
  {
    what: 'a typed date with its month as a number',
    field: /^First day/,
    turns: { Day: [...'27'], Month: [...'12'], Year: [...'2024'] },
    shows: '27 / December / 2024',
  },
  {
    what: 'a typed 29 February, although only its year has one',
    field: /^First day/,
    turns: { Day: [...'29'], Month: [...'02'], Year: [...'2024'] },
    shows: '29 / February / 2024',
  },
  {
    what: 'a date and a time',
    field: /^Logged at/,
    turns: { Day: ['End'], Hour: ['ArrowUp'], 'AM or PM': ['ArrowDown'] },
    shows: '31 / January / 2027 7 : 30 PM',
  },
  {
    what: 'a month',
    field: /^Since/,
    turns: { Month: ['Home'] },
    shows: 'January / 2027',
  },
  {
    what: 'hours and minutes',
    field: /^Sleep/,
    turns: { Hours: ['PageDown', 'ArrowRight', 'ArrowRight', 'ArrowLeft'], Minutes: ['PageDown'] },
    shows: '06h 05min',
  },
  {
    what: 'typed hours and minutes',
    field: /^Sleep/,
    turns: { Hours: [...'12'], Minutes: ['5'] },
    shows: '12h 05min',
  },
  { what: 'a duration', field: '3 Years', turns: { Years: ['End'] }, shows: '10 Years' },
];

for (const { what, field, turns, shows } of PICKS) {
  test(`picks ${what}`, async ({ page }) => {
    await open(page, field);
    for (const [wheel, keys] of Object.entries(turns)) {
      for (const key of keys)
        await page.getByRole('slider', { name: wheel, exact: true }).press(key);
    }
    await page.getByRole('button', { name: 'Done' }).press('Enter');
    await expect(page.locator(':focus')).toHaveText(shows);
  });
}

test('a clicked wheel can be typed into, and a drag selects no text', async ({ page }) => {
  const field = await open(page, /^First day/);
  const year = page.getByRole('slider', { name: 'Year' });
  await year.getByText('2026').click();
  await page.keyboard.type('19');
  // After a pause she begins again.
  await page.clock.fastForward(2000);
  await page.keyboard.type('1985');
  await page.keyboard.press('Control+1');
  await page.keyboard.press('Enter');
  const { x = 0, y = 0 } = (await year.boundingBox()) ?? {};
  await page.mouse.move(x + 20, y + 60);
  await page.mouse.down();
  await page.mouse.move(x + 40, y + 160, { steps: 5 });
  await page.mouse.up();
  expect(await page.evaluate(() => String(getSelection()))).toBe('');
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(field).toHaveText(/1985$/);
});

test('a date of birth cannot be in the future, and Escape discards changes', async ({ page }) => {
  await open(page, /^Date of birth/);
  await page.getByRole('slider', { name: 'Year' }).press('End');
  await expect(page.getByRole('slider', { name: 'Year' })).toHaveAttribute(
    'aria-valuetext',
    '2027',
  );
  await page.keyboard.press('Escape');
  await expect(page.getByText('Insert date of birth')).toBeVisible();
});

test('arrow keys move between calendar days', async ({ page }) => {
  const start = page.getByRole('button', { name: /, selected$/ });
  await start.press('ArrowLeft');
  await page.keyboard.press('ArrowLeft');
  const name = await page.locator(':focus').getAttribute('aria-label');
  await page.keyboard.press('Enter');
  await expect(start).toHaveAccessibleName(`${name?.split(',')[0]}, selected`);

  // Today is disabled in the second calendar, so the next day is its tab stop.
  await page.getByRole('button', { name: 'Next month' }).last().press('Tab');
  await expect(page.locator(':focus')).toHaveAccessibleName('Tuesday 16 March 2027');
});

test('keys scroll a page before it has the focus, and still press the control that has it', async ({
  page,
}) => {
  const title = page.getByRole('heading', { name: 'The kit' });
  await expect(title).toBeInViewport();
  await page.keyboard.press('PageDown');
  await expect(title).not.toBeInViewport();
  await page.keyboard.press('Shift+Space');
  await expect(title).toBeInViewport();
  await expect(page.locator(':focus')).toHaveCount(0);

  const note = page.getByRole('textbox', { name: 'Anything your doctor should know' });
  await note.press('Space');
  await expect(note).toHaveValue(' ');
  const choice = page.getByRole('switch', { name: 'Remind me every day' });
  await choice.press('Space');
  await expect(choice).not.toBeChecked();
});

test('sheets stack and restore the focus on closing', async ({ page }) => {
  const buttons = [];
  for (let level = 1; level <= 5; level++) buttons.push(await open(page, `Open sheet ${level}`));
  await expect(page.getByRole('textbox', { name: 'Note 5' })).toBeFocused();

  // The focus is trapped in the top sheet.
  await page.keyboard.press('Shift+Tab');
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Close' })).toBeFocused();

  for (const button of buttons.reverse()) {
    await page.keyboard.press('Escape');
    await expect(button).toBeFocused();
  }
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a dialog can be answered or dismissed', async ({ page }) => {
  const ask = await open(page, 'Ask');
  const dialog = page.getByRole('dialog', { name: 'Delete this log?' });
  await expect(dialog).toHaveAccessibleDescription('It can’t be brought back.');
  await expect(dialog.getByRole('heading')).toBeFocused();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  await expect(dialog.getByRole('button', { name: 'Cancel' })).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.down('Enter');
  await expect(ask).toBeFocused();
  // Held down, the key doesn't ask again.
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  await expect(dialog).toBeHidden();

  await page.keyboard.press('Enter');
  await page.keyboard.press('Escape');
  await expect(dialog).toBeHidden();
});
