// npm test: all checks, cheapest first. Installs and builds what they need.
import { run } from './processes.mjs';
import { buildForBrowser, ignoreBuildSettings, install } from './project.mjs';

ignoreBuildSettings();
await install();
await run('npm', ['run', 'typecheck']);
await run('biome', ['check', '.', '--error-on-warnings']);
await run('jest', ['--ci']);
await buildForBrowser();
await run('playwright', ['test']);
