import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const ADVICE = `No Chromium was found, and none could be downloaded. Install one, on Debian with
  sudo apt-get install chromium fonts-noto-cjk fonts-noto-color-emoji
or set CHROMIUM_PATH to the one you have.`;

/** `CHROMIUM_PATH`, then the PATH, then Playwright's own, which is downloaded if need be. */
function findChromium() {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen && !existsSync(chosen)) throw new Error(`CHROMIUM_PATH names ${chosen}, which does not exist.`);

  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  const onPath = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  const found = chosen || [...onPath, chromium.executablePath()].find(existsSync);
  if (found) return found;

  console.log('Downloading Chromium…');
  const cli = require.resolve('@playwright/test/cli');
  spawnSync(process.execPath, [cli, 'install', 'chromium', '--no-shell'], { stdio: 'inherit' });
  if (!existsSync(chromium.executablePath())) throw new Error(ADVICE);
  return chromium.executablePath();
}

export const launchOptions = () => ({
  executablePath: findChromium(),
  args: ['--disable-background-networking'],
});
