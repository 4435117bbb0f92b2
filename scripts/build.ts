// The production bundles for the web, Android and iOS. metro.config.js checks the settings.
import { main } from '#/scripts/lib/main';
import { run } from '#/scripts/lib/tools';

main(async (args) => {
  const env = { EXPO_PUBLIC_SANDBOX: '0', EXPO_OFFLINE: '1' };
  return (await run('expo', ['export', ...args], { env, live: true })).ok;
});
