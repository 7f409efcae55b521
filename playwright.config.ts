import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/browser',
  fullyParallel: true,
  workers: 4,
  timeout: 60_000,
  // The machine can be busy. A test that needs the second try is listed as flaky.
  retries: 1,
  expect: { timeout: 10_000 },
  reporter: 'list',
});
