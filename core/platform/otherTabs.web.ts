/** A browser's tabs share one storage, but each has screens of its own. */
export const hasOtherTabs: boolean = true;

export function onStoredElsewhere(listener: (key: string, value: string | null) => void) {
  window.addEventListener('storage', ({ key, newValue }) => {
    if (key !== null) listener(key, newValue);
  });
}

let leaving: Promise<never> | undefined;

/** Never resolves. */
export function startAnew(): Promise<void> {
  leaving = new Promise(() => {});
  location.reload();
  return leaving;
}

/** Never resolves in a tab that starts anew: what it still does must not reach what the next user stores. */
export const whileHere = () => leaving;

/** What a tab has stored is there for the others only a moment later. */
const REACHES_OTHERS_MS = 200;

/**
 * Lets the tabs take turns, each of which finds what the last has stored. A browser has no locks on a page that came over
 * plain HTTP, except from its own machine.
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
