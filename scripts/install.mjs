// Runs before every command, so it can count on nothing but Node.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const read = (file) => JSON.parse(readFileSync(file, 'utf8'));

const { node } = process.versions;
const ranges = read('package.json').engines.node;

function isSupported(range) {
  const least = range.replace(/^\D+/, '');
  const isNewEnough = node.localeCompare(least, 'en', { numeric: true }) >= 0;
  const isSameLine = node.split('.')[0] === least.split('.')[0];
  return isNewEnough && (isSameLine || range.startsWith('>='));
}

if (!ranges.split(' || ').some(isSupported)) console.warn(`Node ${node} may fail here. Use ${ranges}.`);

function isInstalled([folder, { version, optional, devOptional }]) {
  const manifest = `${folder}/package.json`;
  return existsSync(manifest) ? read(manifest).version === version : optional || devOptional;
}

const packages = Object.entries(read('package-lock.json').packages).filter(([folder]) => folder !== '');

if (!packages.every(isInstalled)) {
  console.log('Installing dependencies (a minute or two, only this once)…');
  const { status } = spawnSync('npm ci --include=dev --no-audit --no-fund', {
    shell: true,
    stdio: 'inherit',
  });
  if (status !== 0) process.exit(status ?? 1);
}

// An install patches the libraries too, but not when it skips scripts or brings a single package.
const patching = spawnSync(process.execPath, ['node_modules/patch-package/index.js', '--error-on-fail']);
if (patching.status !== 0) {
  console.error(`${patching.stdout}${patching.stderr}`);
  process.exit(1);
}
