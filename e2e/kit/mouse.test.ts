import { expect, test } from '../test';

test('a mouse drags cards and pages sideways, without pressing them', async ({ page }) => {
  await page.goto('/kit');
  const packs = page.getByRole('group', { name: 'Packs' });
  await packs.scrollIntoViewIfNeeded();
  const dots = page.getByRole('img', { name: /^Page \d of/ }).first();
  await expect(dots).toHaveAccessibleName(/^Page 2/);

  const box = await packs.boundingBox();
  if (!box) throw new Error('The cards have no place');
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  const drag = async (distance: number) => {
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + distance, y, { steps: 5 });
    await page.mouse.up();
  };
  await drag(-box.width * 0.5);
  await expect(dots).toHaveAccessibleName(/^Page 3/);
  await drag(box.width * 0.5);
  await expect(dots).toHaveAccessibleName(/^Page 2/);

  // A drag that returns to its start ends on the card under the pointer, which ignores the click.
  await page.mouse.move(x + box.width * 0.4, y);
  await page.mouse.down();
  await page.mouse.move(x, y, { steps: 5 });
  await page.mouse.move(x + box.width * 0.4, y, { steps: 5 });
  await page.mouse.up();
  await expect(dots).toHaveAccessibleName(/^Page 2/);
});
