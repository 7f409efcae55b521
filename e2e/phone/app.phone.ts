import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import './driver';

// Every e2e/<feature>/phone.ts runs in this one file, so that the app is loaded only once per platform.
const root = join(__dirname, '..');
for (const feature of readdirSync(root)) {
  const file = join(root, feature, 'phone.ts');
  if (existsSync(file)) describe(feature, () => void require(file));
}
