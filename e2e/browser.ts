import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const INSTALLED = ['chromium', 'google-chrome', 'google-chrome-stable', 'chrome'];

function findInstalled() {
  if (process.env.CHROME_PATH) return process.env.CHROME_PATH;
  for (const name of INSTALLED) {
    try {
      return execFileSync('which', [name], { stdio: ['ignore', 'pipe', 'ignore'] })
        .toString()
        .trim();
    } catch {
      // Not under this name.
    }
  }
  return undefined;
}

/**
 * How Playwright starts a browser here: one that is installed, or on Linux the one that comes with the
 * packages, which also brings the libraries that a bare machine lacks.
 */
export async function browserLaunch() {
  const installed = findInstalled();
  if (installed) return { executablePath: installed };
  if (process.platform !== 'linux') return { channel: 'chrome' };

  // The package unpacks its libraries only where it believes to run as a cloud function.
  process.env.AWS_EXECUTION_ENV ??= 'AWS_Lambda_nodejs20.x';
  const { default: chromium } = await import('@sparticuz/chromium');
  const executablePath = await chromium.executablePath();
  const libraries = join(tmpdir(), 'al2023/lib');
  return {
    executablePath,
    args: ['--no-sandbox', '--disable-gpu'],
    env: { ...process.env, ...(existsSync(libraries) && { LD_LIBRARY_PATH: libraries }) } as Record<
      string,
      string
    >,
  };
}
