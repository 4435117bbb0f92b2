import { openDesk } from '#/sandbox/openDesk';
import { main } from '#/scripts/lib/main';
import { SANDBOX_APP } from '#/scripts/lib/paths';
import { buildSandboxApp } from '#/scripts/lib/sandboxApp';

main(async () => {
  // Open the port before the build, so that a taken port is reported at once.
  const sandbox = await openDesk({ webRoot: SANDBOX_APP });
  await buildSandboxApp();
  console.log(`\nVelmora is running at ${sandbox.url}  (Ctrl-C stops it)`);
});
