import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { ROOT } from '#/scripts/lib/paths';

// The headless shell draws no window, which saves every test some time.
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];
const DEBIAN_PACKAGES = ['chromium-headless-shell', 'fonts-noto-cjk', 'fonts-noto-color-emoji'];

const ADVICE = `No Chromium was found, and none could be installed. Install one, on Debian with
  sudo apt-get install ${DEBIAN_PACKAGES.join(' ')}
or set CHROMIUM_PATH to the one you have.`;

function onPath(name: string) {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  return folders.map((folder) => join(folder, name)).find(existsSync);
}

const LAUNCH = `require('@playwright/test').chromium.launch({ executablePath: process.argv[1], timeout: 30_000 })
  .then((browser) => browser.close())`;

/** Ubuntu's snap, for example, can be on the PATH and not start. */
const canLaunch = (file: string) =>
  existsSync(file) && spawnSync(process.execPath, ['-e', LAUNCH, file], { cwd: ROOT }).status === 0;

const installed = () =>
  [...NAMES.map(onPath), chromium.executablePath()].find((file) => file && canLaunch(file));

/** Only as root, as in a container: nobody is asked for a password. The packages bring the Chinese fonts too. */
function installFromDebian() {
  if (process.getuid?.() !== 0 || !onPath('apt-get')) return undefined;
  console.log(`Installing ${DEBIAN_PACKAGES.join(', ')}…`);
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  for (const args of [['update'], ['install', '--yes', ...DEBIAN_PACKAGES]]) {
    spawnSync('apt-get', ['-qq', ...args], { env, stdio: ['ignore', 'ignore', 'inherit'] });
  }
  return installed();
}

function download() {
  console.log('Downloading Chromium…');
  const cli = require.resolve('@playwright/test/cli');
  // With the system's libraries, where nobody is asked for a password.
  const withLibraries = process.getuid?.() === 0 && onPath('apt-get') ? ['--with-deps'] : [];
  spawnSync(process.execPath, [cli, 'install', 'chromium', '--no-shell', ...withLibraries], {
    stdio: 'inherit',
  });
  return installed();
}

/**
 * Returns `CHROMIUM_PATH`, or else the first Chromium that starts: from the PATH, Playwright's own, or newly installed.
 * Sets `CHROMIUM_PATH`, so that the tools which this process runs need not search again.
 */
export function findChromium() {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen && !existsSync(chosen)) throw new Error(`CHROMIUM_PATH names ${chosen}, which does not exist.`);
  const found = chosen || installed() || installFromDebian() || download();
  if (!found) throw new Error(ADVICE);
  process.env.CHROMIUM_PATH = found;
  return found;
}

export const launchOptions = () => ({
  executablePath: findChromium(),
  args: ['--disable-background-networking'],
});
