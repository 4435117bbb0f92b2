declare global {
  /** The build's note of the script with what several chunks share, and of those chunks. */
  var sharedScript: { address: string; users: string[] } | undefined;
  /** The bundler's own. It fetches each script once, and again after a failure. */
  var __loadBundleAsync: (address: string) => Promise<void>;
}

/** Safari doesn't tell when it is idle. */
const whenIdle = (work: () => void) =>
  'requestIdleCallback' in globalThis ? requestIdleCallback(work) : setTimeout(work, 2000);

/** Has what chunks share loaded ahead of the first of them: once Home is drawn, or when one is asked for sooner. */
export function loadSharedScriptLate() {
  const { sharedScript: shared, __loadBundleAsync: load } = globalThis;
  if (!shared) return;

  globalThis.__loadBundleAsync = async (address) => {
    if (shared.users.includes(address)) await load(shared.address);
    await load(address);
  };
  // The first chunk that needs it asks again, and tells of a failure.
  const loadAhead = () => void load(shared.address).catch(() => {});
  window.addEventListener('load', () => whenIdle(loadAhead));
}
