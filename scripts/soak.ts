// Builds the web app if it is stale, finds the requests that the flows make, then runs the tests of e2e/soak.
// The arguments are Playwright's. If they choose tests, the requests that were found last are used again.
import { existsSync, rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { withFileFilters } from '#/scripts/lib/filters';
import { main } from '#/scripts/lib/main';
import { SOAK_SURVEY } from '#/scripts/lib/paths';
import { buildSandboxApp } from '#/scripts/lib/sandboxApp';
import { run } from '#/scripts/lib/tools';

const playwright = async (...args: string[]) =>
  (await run('playwright', ['test', '--config=e2e/soak/playwright.config.ts', ...args], { live: true })).ok;

async function survey(workers: string[]) {
  const forget = () => rmSync(SOAK_SURVEY, { recursive: true, force: true });
  forget();
  const ok = await playwright('--project=survey', '--reporter=dot', ...workers);
  if (!ok) forget();
  return ok;
}

main(async (args) => {
  await buildSandboxApp();
  const { values, tokens } = parseArgs({
    args,
    options: { workers: { type: 'string' } },
    strict: false,
    tokens: true,
  });
  const workers = values.workers ? [`--workers=${values.workers}`] : [];
  const isSurveyed = tokens.length > workers.length && existsSync(SOAK_SURVEY);
  return (isSurveyed || (await survey(workers))) && playwright('--project=soak', ...withFileFilters(args));
});
