// Prints what the phone builds contain: the SDK's template, as app.config.ts and the libraries' plugins change it.
import { execFileSync } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join } from 'node:path';
import { getPrebuildConfigAsync } from '@expo/prebuild-config';
import { type AndroidConfig, compileModsAsync, type ExportedConfig } from 'expo/config-plugins';
import { filesUnder } from '#/scripts/lib/files';
import { main } from '#/scripts/lib/main';
import { ROOT } from '#/scripts/lib/paths';

const platforms: ('android' | 'ios')[] = ['android', 'ios'];

const inModules = (...parts: string[]) => join(ROOT, 'node_modules', ...parts);

function permissionsOf(library: string): string[] {
  const manifest = inModules(library, 'android/src/main/AndroidManifest.xml');
  if (!existsSync(manifest)) return [];
  const found = readFileSync(manifest, 'utf8').matchAll(/<uses-permission\s[^>]*android:name="([^"]+)"/g);
  return [...found].map(([, name = '']) => name);
}

/** Gradle adds what the libraries ask for, unless the app's own manifest removes it. */
function mergedPermissions({ manifest }: AndroidConfig.Manifest.AndroidManifest, libraries: string[]) {
  const own = (manifest['uses-permission'] ?? []).map(({ $ }) => $);
  const removed = own.filter((each) => each['tools:node'] === 'remove').map((each) => each['android:name']);
  const all = new Set([...own.map((each) => each['android:name']), ...libraries.flatMap(permissionsOf)]);
  return [...all].filter((name) => !removed.includes(name)).sort();
}

/** The code of the projects, by its file names. The rest of a real generation draws icons, and takes long. */
async function generatedCode(config: ExportedConfig, projectRoot: string) {
  const { android, ios } = config.mods ?? {};
  const mods = {
    android: { mainApplication: android?.mainApplication },
    ios: { appDelegate: ios?.appDelegate },
  };
  await compileModsAsync({ ...config, mods }, { projectRoot, platforms });
  const files = filesUnder(projectRoot).filter((file) => /\.(kt|swift)$/.test(file));
  return Object.fromEntries(files.map((file) => [basename(file), readFileSync(file, 'utf8')]));
}

main(async () => {
  const { exp } = await getPrebuildConfigAsync(ROOT, { platforms });
  const libraries: string[] = exp._internal?.autolinkedModules ?? [];
  // Not the projects of this checkout, which may be older than app.config.ts.
  const template = mkdtempSync(join(tmpdir(), 'velmora-native-'));
  try {
    execFileSync('tar', ['xzf', inModules('expo/template.tgz'), '-C', template, '--strip-components=1']);
    const code = await generatedCode(exp, template);
    const { _internal } = await compileModsAsync(exp, {
      projectRoot: template,
      platforms,
      introspect: true,
      assertMissingModProviders: false,
    });
    const { android, ios } = _internal?.modResults ?? {};
    const permissions = mergedPermissions(android.manifest, libraries);
    console.log(JSON.stringify({ permissions, android, ios, code }, null, 2));
  } finally {
    rmSync(template, { recursive: true });
  }
  return true;
});
