// Runs an Expo command, such as `start --web` or `run:android`, against a sandbox of its own.
import { networkInterfaces } from 'node:os';
import { openDesk } from '#/sandbox/openDesk';
import { sandboxSettings } from '#/sandbox/settings';
import { main } from '#/scripts/lib/main';
import { run } from '#/scripts/lib/tools';

function localNetworkAddress() {
  const addresses = Object.values(networkInterfaces()).flat();
  const address = addresses.find((each) => each?.family === 'IPv4' && !each.internal)?.address;
  if (!address)
    throw new Error('This machine is on no network. Set HOST to an address that the phone can reach.');
  return address;
}

main(async (args) => {
  const needsAddress = !process.env.HOST && !args.includes('--web');
  // Without the web export: the desk would show the app as it was at the last `npm start`.
  const sandbox = await openDesk({ host: needsAddress ? localNetworkAddress() : undefined });
  console.log(`The accounts, the inbox and the other party are at ${sandbox.url}`);

  const env = { ...sandboxSettings, EXPO_PUBLIC_SANDBOX_ORIGIN: sandbox.url, EXPO_NO_DOTENV: '1' };
  const { ok } = await run('expo', args, { env, live: true });
  await sandbox.close();
  return ok;
});
