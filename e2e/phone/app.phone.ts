import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { routesIn } from '../navigation/routeTable';
import { openedRoutes } from './driver';

// Every e2e/<feature>/phone.ts runs in this one file, so that the app is loaded only once per platform.
const root = join(__dirname, '..');
for (const feature of readdirSync(root)) {
  const file = join(root, feature, 'phone.ts');
  if (existsSync(file)) describe(feature, () => void require(file));
}

// Last, and outside the features' groups, so that `-t` with a feature's name skips it.
test('no route was left unopened', () => {
  expect(routesIn('STACK_ROOT').filter((name) => !openedRoutes.has(name))).toEqual([]);
});
