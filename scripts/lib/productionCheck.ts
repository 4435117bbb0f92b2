import { readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { parseEnv } from 'node:util';
import { createWorld } from '#/sandbox/world/world';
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

/**
 * Builds for production with the values of `.env.example`, and throws if anything of the sandbox is in it. The build
 * takes only what the tests beside it leave idle.
 */
export async function checkProductionBuild() {
  const settings = parseEnv(readFileSync(join(ROOT, '.env.example'), 'utf8'));
  const env = { ...settings, EXPO_PUBLIC_SANDBOX: '0' };
  await exportApp(FOLDER, ['--platform', 'all', '--no-bytecode'], env, true);

  const traces = Object.entries(sandboxTraces());
  const faults = PLATFORMS.flatMap((platform) => {
    const bundles = filesUnder(join(FOLDER, '_expo/static/js', platform));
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
}
