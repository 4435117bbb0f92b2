import { startSandbox } from '#/sandbox/server';
import { main } from '#/scripts/lib/main';
import { SANDBOX_APP } from '#/scripts/lib/paths';
import { buildSandboxApp } from '#/scripts/lib/sandboxApp';

main(async () => {
  const { PORT = '4600', HOST } = process.env;
  // The port first: a taken one should not cost a build.
  const sandbox = await startSandbox({ port: Number(PORT), host: HOST, webRoot: SANDBOX_APP });
  await buildSandboxApp();
  console.log(`\nVelmora is running at ${sandbox.url}  (Ctrl-C stops it)`);
});
