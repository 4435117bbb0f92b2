import { openDesk } from '#/sandbox/openDesk';
import { main } from '#/scripts/lib/main';
import { SANDBOX_APP } from '#/scripts/lib/paths';
import { buildSandboxApp } from '#/scripts/lib/sandboxApp';

main(async () => {
  // The port first: a taken one should not cost a build.
  const sandbox = await openDesk({ webRoot: SANDBOX_APP });
  await buildSandboxApp();
  console.log(`\nVelmora is running at ${sandbox.url}  (Ctrl-C stops it)`);
});
