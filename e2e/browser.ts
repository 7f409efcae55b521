import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { mkdir, rename, writeFile } from 'node:fs/promises';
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
      // Not installed under this name; try the next.
    }
  }
  return undefined;
}

/** Where the npm-packaged browser and its system libraries are unpacked. */
const UNPACKED = join(__dirname, '../node_modules/.cache/browser');

/** Points at the bundled fonts; without fonts the browser can neither render nor accept text. */
const FONTS = `<?xml version="1.0"?>
<fontconfig>
  <dir prefix="relative">fonts</dir>
  <cachedir prefix="xdg">fontconfig</cachedir>
</fontconfig>
`;

async function unpack() {
  const folder = `${UNPACKED}.${process.pid}`;
  await mkdir(folder, { recursive: true });
  // The package unpacks into the temp folder, and only includes its libraries if it detects a
  // cloud function.
  const usual = tmpdir();
  Object.assign(process.env, { TMPDIR: folder, AWS_EXECUTION_ENV: 'AWS_Lambda_nodejs20.x' });
  const { default: chromium } = await import('@sparticuz/chromium');
  await chromium.executablePath();
  process.env.TMPDIR = usual;
  await writeFile(join(folder, 'fonts/fonts.conf'), FONTS);
  // Rename last, so that a partial unpack is never used.
  await rename(folder, UNPACKED);
}

/** An installed browser, or on Linux the npm-packaged one. */
async function findBrowser() {
  const installed = findInstalled();
  if (installed) return { executablePath: installed };
  if (process.platform !== 'linux') return { channel: 'chrome' };
  // The package is x64 only; Playwright then explains how to install a browser.
  if (process.arch !== 'x64') return {};

  if (!existsSync(UNPACKED)) await unpack();
  return {
    executablePath: join(UNPACKED, 'chromium'),
    args: ['--no-sandbox', '--disable-gpu'],
    env: {
      ...process.env,
      FONTCONFIG_PATH: join(UNPACKED, 'fonts'),
      LD_LIBRARY_PATH: join(UNPACKED, 'al2023/lib'),
    },
  };
}

/** Playwright launch options: with scrollbars, which take room in most people's browsers too. */
export const browserLaunch = async () => ({
  ...(await findBrowser()),
  ignoreDefaultArgs: ['--hide-scrollbars'],
});

/** Global setup: unpacks the browser once, before the parallel workers start. */
export default browserLaunch;
