import { BuildVersion } from '#/core/constants/build';
import { crashDsn } from '#/core/constants/settings';
import { currentRouteName } from '#/core/navigation/navigate';
import { navigationRef } from '#/core/navigation/navigationRef';
import { crashReporter } from '#/core/platform/crashReporter';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { onUncaughtError } from '#/core/platform/uncaughtErrors';

let hasStarted = false;

/** Starts the script's crash client. Call only after the user's consent. */
export function initSentry() {
  if (hasStarted) return;
  hasStarted = true;

  sdk.scriptCrash.init({
    dsn: crashDsn,
    release: device.version,
    dist: BuildVersion,
    maxValueLength: 20000,
    tracesSampleRate: 0.1,
    debug: true,
  });
  crashReporter.attach({
    captureException: ({ name, message, stack }) =>
      sdk.scriptCrash.captureException({ name, message, stack }),
  });
  onUncaughtError(crashReporter.captureException);

  // A trace gets the route's name alone: its parameters can hold tokens and codes.
  let traced: string | undefined;
  navigationRef.addListener('state', () => {
    const name = currentRouteName();
    if (name && name !== traced) sdk.scriptCrash.traceScreen(name);
    traced = name;
  });
}
