/** A browser's tabs share one storage, but each has screens of its own. */
export const hasOtherTabs: boolean = true;

export function onStoredElsewhere(listener: (key: string, value: string | null) => void) {
  window.addEventListener('storage', ({ key, newValue }) => {
    if (key !== null) listener(key, newValue);
  });
}

export const startAnew = () => location.reload();

/** Lets the tabs take turns. A browser has no locks on a page that came over plain HTTP, except from its own machine. */
export async function oneTabAtATime<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  return navigator.locks ? await navigator.locks.request(name, work) : work();
}
