import type { Locator } from '@playwright/test';
import { openSignedIn } from '../signIn';
import { expect, test } from '../test';

test('a mouse drags cards sideways, without pressing them', async ({ page }) => {
  await page.goto('/kit');
  const packs = page.getByRole('group', { name: 'Packs' });
  await packs.hover();
  const box = await packs.boundingBox();
  if (!box) throw new Error('The cards have no place');
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];

  const expectCentred = (position: number) =>
    expect
      .poll(async () => {
        const card = await packs.getByRole('button').nth(position).boundingBox();
        return card && Math.round(card.x + card.width / 2 - x);
      })
      .toBeCloseTo(0, -1);
  const drag = async (distance: number) => {
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + distance * box.width, y, { steps: 5 });
    await page.mouse.up();
  };

  await expectCentred(1);
  const start = await packs.evaluate((area) => area.scrollLeft);
  const offsets = await packs.evaluateHandle((area) => {
    const seen: number[] = [];
    area.addEventListener('scroll', () => seen.push(area.scrollLeft));
    return seen;
  });
  await drag(-0.5);
  await expectCentred(2);
  // The cards settle from where they were let go.
  expect(Math.min(...(await offsets.jsonValue()))).toBeGreaterThan(start);
  // Older versions of Safari don't tell when the scrolling ends.
  await page.evaluate(() =>
    addEventListener('scrollend', (event) => event.stopPropagation(), true),
  );
  await drag(0.5);
  await expectCentred(1);
  await expect(packs).toHaveCSS('scroll-snap-type', /^x/);

  // The pointer ends on the next card, which a click would choose.
  await page.mouse.move(x + 0.45 * box.width, y);
  await page.mouse.down();
  await page.mouse.move(x + 0.4 * box.width, y, { steps: 5 });
  await page.mouse.up();
  await expectCentred(1);
  await page.mouse.click(x + 0.45 * box.width, y);
  await expectCentred(2);
});

test('a mouse that drags a list on Today does not move the page', async ({ page, desk }) => {
  await desk.skipTours('pill@nolu.test');
  await openSignedIn(page, 'pill@nolu.test');
  const plans = page.getByRole('group', { name: 'Action plans' });
  const second = plans.getByRole('button').nth(1);
  const leftOf = async (element: Locator) => (await element.boundingBox())?.x ?? Number.NaN;
  await second.scrollIntoViewIfNeeded();
  const [pageLeft, cardLeft] = [await leftOf(plans), await leftOf(second)];

  await second.hover();
  await page.mouse.down();
  await page.mouse.move(20, (await second.boundingBox())?.y ?? 0, { steps: 8 });
  await expect.poll(() => leftOf(second)).toBeLessThan(cardLeft - 50);
  expect(await leftOf(plans)).toBe(pageLeft);
  await page.mouse.up();
});

test('a mouse drags a page by its thumb, which takes no room as a scrollbar would', async ({
  page,
}) => {
  await page.goto('/kit');
  // It shows before the mouse has moved.
  const thumb = page.locator('.scroll-thumb');
  await expect(thumb).toBeInViewport();
  const packs = page.getByRole('group', { name: 'Packs' });
  await packs.hover();
  expect(await packs.boundingBox()).toMatchObject({ x: 0, width: 390 });

  await thumb.hover();
  await page.mouse.down();
  const title = page.getByRole('heading', { name: 'The kit' });
  await page.mouse.move(200, 0, { steps: 3 });
  await expect(title).toBeInViewport();
  await page.mouse.move(200, 900, { steps: 3 });
  await expect(title).not.toBeInViewport();
  await page.mouse.up();
  expect(await thumb.boundingBox()).toMatchObject({ x: 383, width: 6 });
});

test('the mouse reaches the thumb of a text box, which has one once its text overflows', async ({
  page,
}) => {
  await page.goto('/kit');
  const box = page.getByRole('textbox', { name: 'Anything your doctor should know' });
  const thumb = page.locator('.scroll-thumb');
  await expect(thumb).toBeInViewport();
  await box.hover();
  await expect.poll(async () => (await thumb.boundingBox())?.x).toBe(383);
  await box.fill('A line\n'.repeat(30));
  await expect.poll(async () => (await thumb.boundingBox())?.x).toBeLessThan(370);

  const { x = 0, y = 0 } = (await thumb.boundingBox()) ?? {};
  await page.mouse.move(x + 3, y + 5, { steps: 10 });
  await page.mouse.down();
  await page.mouse.move(x + 3, 0, { steps: 3 });
  await page.mouse.up();
  await expect(box).toHaveJSProperty('scrollTop', 0);
});

test('in a chat, the thumb starts at the newest message', async ({ page }) => {
  await openSignedIn(page, 'pill@nolu.test', '/doctorMessage/1/SG');
  const newest = page.getByText('Thank you, I will go this week.');
  const thumb = page.locator('.scroll-thumb');
  await expect.poll(async () => (await thumb.boundingBox())?.y).toBeGreaterThan(300);
  await thumb.hover();
  await page.mouse.down();
  await page.mouse.move(200, 0, { steps: 3 });
  await expect(newest).not.toBeInViewport();
});
