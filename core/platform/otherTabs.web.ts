/** A browser's tabs share one storage, but each has screens of its own. */
export const hasOtherTabs: boolean = true;

export function onStoredElsewhere(listener: (key: string, value: string | null) => void) {
  window.addEventListener('storage', ({ key, newValue }) => {
    if (key !== null) listener(key, newValue);
  });
}

let leaving: Promise<never> | undefined;

/** Reloads the page. Never resolves. */
export function reloadTab(): Promise<void> {
  leaving = new Promise(() => {});
  location.reload();
  return leaving;
}

/** Storage awaits this. It never resolves in a tab that is reloading, which could overwrite the next user's data. */
export const unlessReloading = () => leaving;

/** What a tab has stored is there for the others only a moment later. */
const REACHES_OTHERS_MS = 200;

/**
 * Runs `work` in one tab at a time, so that each tab finds what the last one has stored. On a page that came over plain
 * HTTP, a browser has no locks, except from its own machine. Then `work` runs at once.
 */
export function oneTabAtATime<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  if (!navigator.locks) return work();
  return new Promise((resolve, reject) => {
    navigator.locks
      .request(name, async () => {
        await work().then(resolve, reject);
        await new Promise((release) => setTimeout(release, REACHES_OTHERS_MS));
      })
      .catch(reject);
  });
}
