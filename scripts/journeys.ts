// Builds the web app if it is stale, then runs journeys. The arguments are Playwright's.
import { main } from '#/scripts/lib/main';
import { buildSandboxApp } from '#/scripts/lib/sandboxApp';
import { run } from '#/scripts/lib/tools';

main(async (args) => {
  await buildSandboxApp();
  return (await run('playwright', ['test', '--project=journeys', ...args], { live: true })).ok;
});
