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
      // Not under this name.
    }
  }
  return undefined;
}

/** Where the browser that comes with the packages is unpacked, with the libraries that a bare machine lacks. */
const UNPACKED = join(__dirname, '../node_modules/.cache/browser');

/** The fonts lie beside this file; a browser without any draws no text and takes none. */
const FONTS = `<?xml version="1.0"?>
<fontconfig>
  <dir prefix="relative">fonts</dir>
  <cachedir prefix="xdg">fontconfig</cachedir>
</fontconfig>
`;

async function unpack() {
  const folder = `${UNPACKED}.${process.pid}`;
  await mkdir(folder, { recursive: true });
  // The package unpacks into the temporary folder, and its libraries only where it believes to be a cloud function.
  const usual = tmpdir();
  Object.assign(process.env, { TMPDIR: folder, AWS_EXECUTION_ENV: 'AWS_Lambda_nodejs20.x' });
  const { default: chromium } = await import('@sparticuz/chromium');
  await chromium.executablePath();
  process.env.TMPDIR = usual;
  await writeFile(join(folder, 'fonts/fonts.conf'), FONTS);
  // Only what is whole gets the name under which it is looked for.
  await rename(folder, UNPACKED);
}

/** How Playwright starts a browser here: one that is installed, or on Linux the one that comes with the packages. */
export async function browserLaunch() {
  const installed = findInstalled();
  if (installed) return { executablePath: installed };
  if (process.platform !== 'linux') return { channel: 'chrome' };
  // None comes for other processors: Playwright says how to get one.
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

/** Runs before all browser tests, so that those who run side by side find the browser unpacked. */
export default browserLaunch;
