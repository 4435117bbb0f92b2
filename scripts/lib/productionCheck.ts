import { execFile } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { devNull } from 'node:os';
import { join, relative } from 'node:path';
import { parseEnv, promisify } from 'node:util';
import { chromium } from '@playwright/test';
import { createWorld } from '#/sandbox/world/world';
import { launchOptions } from '#/scripts/lib/chromium';
import { exportApp } from '#/scripts/lib/exportApp';
import { filesUnder } from '#/scripts/lib/files';
import { cachePath, ROOT } from '#/scripts/lib/paths';

const FOLDER = cachePath('production');
const PLATFORMS = ['web', 'android', 'ios'];

function sandboxTraces(): Record<string, RegExp> {
  const accounts = createWorld().users.all();
  return {
    'a sandbox host': /velmora\\?\.test/,
    "the sandbox's control surface": /\/_control\b/,
    'a stand-in': /stand-?in\b|沙盒/i,
    'the test handle': /\.velmora\s*=|\bvelmora:\s*\{/,
    'a demo account': new RegExp(
      accounts
        .flatMap((user) => [user.userName, user.password])
        .filter(Boolean)
        .join('|'),
    ),
  };
}

/** The minifier writes Chinese as escapes. */
const readBundle = (file: string) =>
  readFileSync(file, 'utf8').replace(/\\u([0-9a-f]{4})/gi, (_, code) =>
    String.fromCharCode(Number.parseInt(code, 16)),
  );

const bundlesOf = (platform: string) => filesUnder(join(FOLDER, '_expo/static/js', platform));

const HERMES_COMPILERS: Partial<Record<string, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** Throws if the phones' engine cannot parse a bundle. Checks nothing where the engine's compiler does not run. */
async function compileForPhones(file: string) {
  const compiler = HERMES_COMPILERS[process.platform] ?? '';
  const args = ['-w', '-O0', '-emit-binary', '-out', devNull, file];
  await promisify(execFile)(join(ROOT, 'node_modules/hermes-compiler/hermesc', compiler), args).catch(
    ({ stderr = '' }) => {
      const [fault] = /^.*: error: .*$/m.exec(stderr) ?? [];
      if (fault) throw new Error(fault);
    },
  );
}

/** Throws unless the web build gets as far as the privacy terms. Nothing but its own files can be reached. */
async function openWebBuild() {
  const site = 'http://localhost';
  const browser = await chromium.launch(launchOptions());
  try {
    const page = await browser.newPage();
    // The tests beside it use every core.
    page.setDefaultTimeout(180_000);
    await page.route('**/*', (route) => {
      const { origin, pathname } = new URL(route.request().url());
      if (origin !== site) return route.abort();
      return route.fulfill({ path: join(FOLDER, pathname === '/' ? 'index.html' : pathname) });
    });
    const failure = page.waitForEvent('pageerror').then((error) => Promise.reject(error));
    const consent = page.getByRole('button', { name: '同意', exact: true });
    await Promise.race([failure, page.goto(site).then(() => consent.waitFor())]);
  } finally {
    await browser.close();
  }
}

/**
 * Builds for production with the values of `.env.example`, and throws if anything of the sandbox is in it or a build
 * cannot start. The build takes only the processor time that the tests beside it leave idle.
 */
export async function checkProductionBuild() {
  const settings = parseEnv(readFileSync(join(ROOT, '.env.example'), 'utf8'));
  const env = { ...settings, EXPO_PUBLIC_SANDBOX: '0' };
  await exportApp(FOLDER, ['--platform', 'all', '--no-bytecode'], env, true);

  const traces = Object.entries(sandboxTraces());
  const faults = PLATFORMS.flatMap((platform) => {
    const bundles = bundlesOf(platform);
    if (bundles.length === 0) return [`There is no bundle for ${platform}.`];

    return bundles.flatMap((file) => {
      const code = readBundle(file);
      return traces.flatMap(([what, pattern]) => {
        const at = code.search(pattern);
        const excerpt = code.slice(Math.max(0, at - 40), at + 60);
        return at < 0 ? [] : [`${relative(ROOT, file)} holds ${what}: …${excerpt}…`];
      });
    });
  });
  if (faults.length > 0) throw new Error(faults.join('\n'));
  for (const file of ['android', 'ios'].flatMap(bundlesOf)) await compileForPhones(file);
  await openWebBuild();
}
