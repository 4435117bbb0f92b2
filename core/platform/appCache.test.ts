/*
 * Checks against scripted native answers that a size of 0 still shows with its unit, and that
 * reading the size clears nothing.
 */
import { clearAppCache, getAppCacheSize } from './appCache';
import { sdkControl } from './sdk/standIns';

test('the cache is measured in the unit that the phone gives, and cleared only when asked', async () => {
  sdkControl.answer({ 'cache.getAppCacheSize': { size: 0, unit: 'kB' } });
  expect(await getAppCacheSize()).toBe('0 kB');
  expect(sdkControl.calls('cache.clearAppCache')).toEqual([]);
  await clearAppCache();
  expect(sdkControl.calls('cache.clearAppCache')).toHaveLength(1);
});
