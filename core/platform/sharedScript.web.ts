declare global {
  /** Set by the build: the script that several chunks share, and the addresses of those chunks. */
  var sharedScript: { address: string; users: string[] } | undefined;
  /** The bundler's own. It fetches each script once, and again after a failure. */
  var __loadBundleAsync: (address: string) => Promise<void>;
}

/** Safari doesn't tell when it is idle. */
const whenIdle = (work: () => void) =>
  'requestIdleCallback' in globalThis ? requestIdleCallback(work) : setTimeout(work, 2000);

/** Loads the script that several chunks share: once Home is drawn, or earlier if one of these chunks is needed. */
export function loadSharedScriptLate() {
  const { sharedScript: shared, __loadBundleAsync: load } = globalThis;
  if (!shared) return;

  globalThis.__loadBundleAsync = async (address) => {
    if (shared.users.includes(address)) await load(shared.address);
    await load(address);
  };
  // Ignore a failure: the first chunk that needs the script loads it again, and reports one.
  const loadAhead = () => void load(shared.address).catch(() => {});
  window.addEventListener('load', () => whenIdle(loadAhead));
}
