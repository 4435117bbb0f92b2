import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { sandboxSettings } from '#/sandbox/settings';
import { exportApp } from '#/scripts/lib/exportApp';
import { filesUnder } from '#/scripts/lib/files';
import { ROOT, SANDBOX_APP } from '#/scripts/lib/paths';

const FOLDERS = ['app', 'screens', 'components', 'core', 'assets', 'public'];
const CONFIGURATION = [
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'scripts/lib/serializer.js',
  'scripts/lib/transformer.js',
  'package-lock.json',
];

const ENV = { ...sandboxSettings, WEB_BASE_PATH: '/app' };
const STAMP = join(SANDBOX_APP, '.sources');

function hashSources() {
  const files = [...FOLDERS, ...CONFIGURATION].flatMap((path) => filesUnder(join(ROOT, path)));
  const hash = createHash('sha1').update(JSON.stringify(ENV));
  for (const file of files) {
    if (!/\.test\.tsx?$/.test(file)) hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex');
}

/** Builds the web app for the sandbox, unless the last build was made from the same sources. */
export async function buildSandboxApp() {
  const sources = hashSources();
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === sources) return;

  console.log('Building the web app (about a minute the first time, seconds after that)…');
  const started = Date.now();
  await exportApp(SANDBOX_APP, ['--platform', 'web'], ENV);
  writeFileSync(STAMP, sources);
  console.log(`Built in ${Math.round((Date.now() - started) / 1000)} s.`);
}
