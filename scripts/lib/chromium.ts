import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';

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

const installed = () =>
  [...NAMES.map(onPath), chromium.executablePath()].find((file) => file && existsSync(file));

/** Only as root, as in a container: nobody is asked for a password. The packages bring the Chinese fonts too. */
function installFromDebian() {
  if (process.getuid?.() !== 0 || !onPath('apt-get')) return;
  console.log(`Installing ${DEBIAN_PACKAGES.join(', ')}…`);
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  for (const args of [['update'], ['install', '--yes', ...DEBIAN_PACKAGES]]) {
    spawnSync('apt-get', ['-qq', ...args], { env, stdio: ['ignore', 'ignore', 'inherit'] });
  }
}

function download() {
  console.log('Downloading Chromium…');
  const cli = require.resolve('@playwright/test/cli');
  spawnSync(process.execPath, [cli, 'install', 'chromium', '--no-shell'], { stdio: 'inherit' });
}

/** `CHROMIUM_PATH`, then the PATH, then Playwright's own. When there is none, one is installed. */
function findChromium() {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen && !existsSync(chosen)) throw new Error(`CHROMIUM_PATH names ${chosen}, which does not exist.`);
  if (chosen) return chosen;

  if (!installed()) installFromDebian();
  if (!installed()) download();
  const found = installed();
  if (!found) throw new Error(ADVICE);
  return found;
}

export const launchOptions = () => ({
  executablePath: findChromium(),
  args: ['--disable-background-networking'],
});
