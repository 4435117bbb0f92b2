import { type ChildProcess, spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { constants, setPriority } from 'node:os';
import { join } from 'node:path';
import { ROOT } from '#/scripts/lib/paths';

/** The package of each command-line tool. */
const PACKAGES = {
  biome: '@biomejs/biome',
  depcruise: 'dependency-cruiser',
  expo: 'expo',
  jest: 'jest',
  knip: 'knip',
  playwright: '@playwright/test',
  tsc: 'typescript',
};

export type Tool = keyof typeof PACKAGES;

interface Options {
  env?: Record<string, string | undefined>;
  /** Gives the tool the terminal. Otherwise its output is collected. */
  live?: boolean;
  /** Lowers the tool's priority, so that other work goes first where there are too few cores for both. */
  yielding?: boolean;
}

const running = new Set<ChildProcess>();

process.on('exit', () => {
  for (const child of running) child.kill('SIGINT');
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(130));

function scriptOf(tool: Tool) {
  const folder = join(ROOT, 'node_modules', PACKAGES[tool]);
  const { bin } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
  return join(folder, typeof bin === 'string' ? bin : bin[tool]);
}

/** Runs an installed tool, which does not outlive this process. */
export function run(tool: Tool, args: string[], { env, live, yielding }: Options = {}) {
  const child = spawn(process.execPath, [scriptOf(tool), ...args], {
    cwd: ROOT,
    env: { ...process.env, EXPO_NO_TELEMETRY: '1', ...env },
    // The fourth, file 3, is for `progress.js`.
    stdio: live ? 'inherit' : ['ignore', 'pipe', 'pipe', process.stdout],
  });
  running.add(child);
  if (yielding && child.pid) setPriority(child.pid, constants.priority.PRIORITY_BELOW_NORMAL);

  let output = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream?.setEncoding('utf8').on('data', (text) => {
      output += text;
    });
  }

  return new Promise<{ ok: boolean; output: string }>((resolve, reject) => {
    child.on('error', reject).on('close', (code) => {
      running.delete(child);
      resolve({ ok: code === 0, output });
    });
  });
}
