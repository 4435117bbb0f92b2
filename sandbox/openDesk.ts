import { startSandbox } from '#/sandbox/server';

const DEFAULT_PORT = 4600;

/** Starts the sandbox for a person rather than a test: on `PORT` and `HOST`, with the pop-up advert on. */
export async function openDesk({ host, webRoot }: { host?: string; webRoot?: string }) {
  const { PORT, HOST } = process.env;
  if (PORT && !/^\d+$/.test(PORT)) throw new Error(`PORT must be a number, not "${PORT}".`);

  const sandbox = await startSandbox({ port: Number(PORT || DEFAULT_PORT), host: HOST || host, webRoot });
  await fetch(`${sandbox.url}/_control/act/pop-up-advert`, { method: 'POST' });
  return sandbox;
}
