/*
 * Passes both cache calls to the SDK; size and unit are joined unconverted.
 */
import { sdk } from '#/core/platform/sdk/sdk';

/** "12.6 MB". */
export async function getAppCacheSize() {
  const { size, unit } = await sdk.cache.getAppCacheSize();
  return `${size} ${unit}`;
}

export const clearAppCache = () => sdk.cache.clearAppCache();
