// npm run journeys -- [part of a file name…] [Playwright's options]. Builds the web app first if it is stale.
import { withFileFilters } from '#/scripts/lib/filters';
import { main } from '#/scripts/lib/main';
import { buildSandboxApp } from '#/scripts/lib/sandboxApp';
import { run } from '#/scripts/lib/tools';

main(async (args) => {
  await buildSandboxApp();
  return (await run('playwright', ['test', '--project=journeys', ...withFileFilters(args)], { live: true }))
    .ok;
});
