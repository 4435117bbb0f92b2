// Builds the web app if it is stale, then tries faults on it. The arguments are Playwright's.
import { withFileFilters } from '#/scripts/lib/filters';
import { main } from '#/scripts/lib/main';
import { buildSandboxApp } from '#/scripts/lib/sandboxApp';
import { run } from '#/scripts/lib/tools';

main(async (args) => {
  await buildSandboxApp();
  return (
    await run('playwright', ['test', '--config=e2e/soak/playwright.config.ts', ...withFileFilters(args)], {
      live: true,
    })
  ).ok;
});
