// npm run tour -- [area…] [--width 320] [--grep text] [--workers 2]
import { rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { writeContactSheet } from '#/scripts/lib/contactSheet';
import { filesUnder } from '#/scripts/lib/files';
import { main } from '#/scripts/lib/main';
import { TOUR_SHOTS } from '#/scripts/lib/paths';
import { buildSandboxApp } from '#/scripts/lib/sandboxApp';
import { run } from '#/scripts/lib/tools';

const OPTIONS = {
  width: { type: 'string', default: '390' },
  grep: { type: 'string' },
  workers: { type: 'string' },
} as const;

main(async (args) => {
  const { values, positionals: areas } = parseArgs({ args, options: OPTIONS, allowPositionals: true });
  const { width, ...forPlaywright } = values;
  await buildSandboxApp();

  const root = join(TOUR_SHOTS, width);
  if (areas.length === 0 && !values.grep) rmSync(root, { recursive: true, force: true });
  const started = Date.now();

  const flags = Object.entries(forPlaywright).map(([name, value]) => `--${name}=${value}`);
  const env = { TOUR_AREAS: areas.join(','), SCREEN_WIDTH: width };
  const { ok } = await run('playwright', ['test', '--project=tour', ...flags], { env, live: true });

  const taken = filesUnder(root).filter((file) => statSync(file).mtimeMs >= started);
  if (areas.length > 0 || values.grep) console.log(taken.join('\n'));
  console.log(`Contact sheet: ${writeContactSheet(root)}`);
  return ok;
});
