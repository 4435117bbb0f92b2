import type { Sdk } from '#/core/platform/sdk/types';

/** Vendor SDKs and native modules, or their stand-ins. The bundler includes only those that the build uses. */
export const sdk: Sdk =
  process.env.EXPO_PUBLIC_SANDBOX === '1' ? require('./standIns').standIns : require('./native').nativeSdk;
