// npm test: all checks, cheapest first. It brings what they need.
import { buildForBrowser, install, run } from './project.mjs';

await install();
await run('tsc', ['--noEmit']);
await run('biome', ['check', '.', '--error-on-warnings']);
await run('jest', ['--ci']);
await buildForBrowser();
await run('playwright', ['test']);
