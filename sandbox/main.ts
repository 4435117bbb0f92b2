import { startSandbox } from '#/sandbox/server';

// The server alone. Its one argument, optional, is the folder of a web export to serve.

const DEFAULT_PORT = 4600;

async function main() {
  const { PORT, HOST } = process.env;
  const { url } = await startSandbox({
    port: PORT ? Number(PORT) : DEFAULT_PORT,
    host: HOST || undefined,
    webRoot: process.argv[2],
  });
  // A person should meet the advert; tests start without it.
  await fetch(`${url}/_control/act/pop-up-advert`, { method: 'POST', body: '{}' });
  console.log(`Velmora is running at ${url}`);
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
