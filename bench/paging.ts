import type { Route } from '@playwright/test';
import { median } from '#/bench/figures';
import type { Visit } from '#/bench/stage';

/** One garbage collection can distort the time of a page, so the last few are timed, and page 2 as often. */
const TIMED_PAGES = 5;
/** Less than a page of rows, and more than a footer. */
const PAGE_HEIGHT_AT_LEAST = 2000;

declare global {
  /** The element that scrolls, at or inside the one that a selector names. */
  var scrollerOf: (selector: string) => Element;
}

export function defineScrollerOf() {
  globalThis.scrollerOf = (selector) => {
    const candidates = [...document.querySelectorAll(`${selector}, ${selector} > *, ${selector} > * > *`)];
    const scroller = candidates.find((each) => getComputedStyle(each).overflowY === 'auto');
    if (!scroller) throw new Error(`Nothing scrolls in ${selector}.`);
    return scroller;
  };
}

interface PagedScreen {
  /** The selector of the list. The page must have `defineScrollerOf`. */
  list: string;
  /** The path of the request for a page. */
  path: string;
  /** Opens the screen on its first page. */
  open: (visit: Visit) => Promise<void>;
}

/** Scrolls to the end, which requests a page, and waits for its rows. `onceAsked` calls `answer` to let them arrive. */
async function addPage(
  { page }: Visit,
  { list, path }: PagedScreen,
  onceAsked = (answer: () => Promise<void>) => answer(),
) {
  const asked = new Promise<Route>((held) => page.route(`**${path}*`, held, { times: 1 }));
  const height = await page.evaluate((selector) => {
    const scroller = scrollerOf(selector);
    scroller.scrollTop = scroller.scrollHeight;
    return scroller.scrollHeight;
  }, list);
  const request = await asked;
  await onceAsked(() => request.continue());
  await page.waitForFunction(([selector, least]) => scrollerOf(selector).scrollHeight > least, [
    list,
    height + PAGE_HEIGHT_AT_LEAST,
  ] as const);
}

/**
 * Scrolls the last stretch to the end, so that every timed page has as many rows to draw. A list draws more rows ahead
 * of a scroll than behind it, and after a jump it can take the browser's last correction for a scroll back.
 */
async function arriveForward({ page }: Visit, { list }: PagedScreen) {
  await page.evaluate(async (selector) => {
    const scroller = scrollerOf(selector);
    const end = scroller.scrollHeight - scroller.clientHeight;
    for (let left = 100; left >= 0; left -= 10) {
      scroller.scrollTop = end - left;
      await new Promise(requestAnimationFrame);
    }
  }, list);
}

/** The script time from the answer until the list is at rest, without the scroll that asked for the page. */
async function timeNextPage(visit: Visit, screen: PagedScreen) {
  let milliseconds = 0;
  await addPage(visit, screen, async (answer) => {
    await visit.page.waitForTimeout(700);
    await arriveForward(visit, screen);
    await visit.page.waitForTimeout(700);
    milliseconds = await visit.meters.scriptTime(() => answer().then(visit.app.settle));
  });
  return milliseconds;
}

/** The median script time of the last pages, up to `lastPage`. The screen must be open on its first page. */
export async function timeLastPages(visit: Visit, screen: PagedScreen, lastPage: number) {
  for (let added = 2; added <= lastPage - TIMED_PAGES; added++) await addPage(visit, screen);
  const times = [];
  while (times.length < TIMED_PAGES) times.push(await timeNextPage(visit, screen));
  return median(times);
}

/** The same for page 2. Time it last: the first page that is timed would include compiling the code. */
export async function timeSecondPages(visit: Visit, screen: PagedScreen) {
  const times = [];
  while (times.length < TIMED_PAGES) {
    await visit.app.back();
    await visit.page.locator(screen.list).waitFor({ state: 'detached' });
    await screen.open(visit);
    times.push(await timeNextPage(visit, screen));
  }
  return median(times);
}
