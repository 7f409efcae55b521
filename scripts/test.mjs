// npm test: all checks, cheapest first. Installs and builds what they need.
import { buildForBrowser, install, run } from './project.mjs';

// Tests always use the local server, whatever the environment sets.
for (const key of Object.keys(process.env)) {
  if (/API_HOST$|^DYNAMIC_LINK$/.test(key)) delete process.env[key];
}

await install();
await run('tsc', ['-b', 'src', '.']);
await run('biome', ['check', '.', '--error-on-warnings']);
await run('jest', ['--ci']);
await buildForBrowser();
await run('playwright', ['test']);
