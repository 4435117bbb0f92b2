import type { Route } from '@playwright/test';
import { median, percentile } from '#/bench/figures';
import type { Scenario, Visit } from '#/bench/stage';
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { GAMES } from '#/sandbox/world/catalogue/games';

const GOODS_COUNT = 2000;
const LAST_PAGE = 100;
/** A single page is at the mercy of one garbage collection, so the last few are timed, and page 2 as often. */
const TIMED_PAGES = 5;
/** Less than a page of cards, and more than a footer. */
const PAGE_HEIGHT_AT_LEAST = 2000;
const GOODS_LIST = '[data-testid="goods-list"]';
const CARD = '[aria-label="查看商品截图"]';

/** A brisk fling, kept up, from each of these shares of the list's length. */
const FLING = { pointsPerSecond: 2000, seconds: 3, starts: [0.05, 0.5, 0.9] };

declare global {
  /** The element that scrolls, at or inside the one that a selector names. */
  var scrollerOf: (selector: string) => Element;
}

function defineScrollerOf() {
  globalThis.scrollerOf = (selector) => {
    const candidates = [...document.querySelectorAll(`${selector}, ${selector} > *, ${selector} > * > *`)];
    const scroller = candidates.find((each) => getComputedStyle(each).overflowY === 'auto');
    if (!scroller) throw new Error(`Nothing scrolls in ${selector}.`);
    return scroller;
  };
}

/** Runs in the page. The position follows the clock, as under a finger: a late frame has further to go. */
async function fling({
  list,
  card,
  pointsPerSecond,
  seconds,
  starts,
}: typeof FLING & { list: string; card: string }) {
  const scroller = scrollerOf(list);
  const nextFrame = () => new Promise<number>(requestAnimationFrame);
  const frames: number[] = [];
  let mostCards = 0;

  for (const share of starts) {
    const top = scroller.scrollHeight * share;
    scroller.scrollTop = top;
    await new Promise((rested) => setTimeout(rested, 1000));
    const began = await nextFrame();
    for (let last = began; last - began < seconds * 1000; ) {
      scroller.scrollTop = top + ((last - began) / 1000) * pointsPerSecond;
      const now = await nextFrame();
      frames.push(now - last);
      last = now;
      mostCards = Math.max(mostCards, scroller.querySelectorAll(card).length);
    }
  }
  return { frames, mostCards };
}

async function scrollThrough({ page, meters }: Visit, list: string) {
  const { frames, mostCards } = await meters.slowed(() =>
    page.evaluate(fling, { ...FLING, list, card: CARD }),
  );
  return { slowFrame: percentile(frames, 0.95), mostCards };
}

/** Replaces the flagship's accounts. Each picture has an address of its own, so each is fetched and decoded. */
function stockShelf({ world }: Visit, thumbnails: Buffer[]) {
  for (const goods of world.goods.onSale()) world.goods.withdraw(goods);
  for (let count = 0; count < GOODS_COUNT; count++) {
    const bytes = thumbnails[count % thumbnails.length];
    const picture = bytes && world.uploads.addPart('thumbnail.jpg', 0, 1, bytes);
    if (!picture) throw new Error('A thumbnail is missing.');
    world.goods.add({
      game: GAMES.flagship,
      type: '账号',
      owner: count % 4 ? 'seller' : 'merchant',
      sellerPictures: [world.uploads.address(picture)],
    });
  }
}

async function openList({ app, page }: Visit) {
  await app.navigate('GoodsListViewNew', { gameId: GAMES.flagship.Id, property: '账号' });
  await page.locator(CARD).first().waitFor();
  await app.settle();
}

/** Scrolls to the end, which asks for a page, and waits for its rows. `onceAsked` is handed the way to answer. */
async function addPage({ page }: Visit, onceAsked = (answer: () => Promise<void>) => answer()) {
  const asked = new Promise<Route>((held) => page.route(`**${goodsQueryApi.list.path}`, held, { times: 1 }));
  const height = await page.evaluate((list) => {
    const scroller = scrollerOf(list);
    scroller.scrollTop = scroller.scrollHeight;
    return scroller.scrollHeight;
  }, GOODS_LIST);
  const request = await asked;
  await onceAsked(() => request.continue());
  await page.waitForFunction(([list, least]) => scrollerOf(list).scrollHeight > least, [
    GOODS_LIST,
    height + PAGE_HEIGHT_AT_LEAST,
  ] as const);
}

/** From the answer to the list at rest. The scroll that asked for the page is not counted. */
async function timeNextPage(visit: Visit) {
  let milliseconds = 0;
  await addPage(visit, async (answer) => {
    await visit.page.waitForTimeout(700);
    milliseconds = await visit.meters.scriptTime(() => answer().then(visit.app.settle));
  });
  return milliseconds;
}

async function timeLastPages(visit: Visit) {
  for (let added = 2; added <= LAST_PAGE - TIMED_PAGES; added++) await addPage(visit);
  const times = [];
  while (times.length < TIMED_PAGES) times.push(await timeNextPage(visit));
  return median(times);
}

async function timeSecondPages(visit: Visit) {
  const times = [];
  while (times.length < TIMED_PAGES) {
    await visit.app.back();
    await visit.page.locator(GOODS_LIST).waitFor({ state: 'detached' });
    await openList(visit);
    times.push(await timeNextPage(visit));
  }
  return median(times);
}

export const goodsList: Scenario<'scroll' | 'cards' | 'page'> = {
  figures: ['scroll', 'cards', 'page'],
  runs: 3,
  async run({ inApp, inBareApp, thumbnails }) {
    const bare = await inBareApp(async (visit) => {
      await visit.page.addInitScript(defineScrollerOf);
      await visit.page.goto(`${visit.address}#list`);
      await visit.app.text('第 1 行').waitFor();
      return scrollThrough(visit, '[data-testid="rows"]');
    });

    return inApp(async (visit) => {
      stockShelf(visit, thumbnails);
      await visit.page.addInitScript(defineScrollerOf);
      await visit.app.open({ account: 'buyer' });
      await openList(visit);
      const lastPage = await timeLastPages(visit);
      const { slowFrame, mostCards } = await scrollThrough(visit, GOODS_LIST);
      // Page 2 comes last: as the first thing done it would also pay for compiling the code.
      const secondPage = await timeSecondPages(visit);
      return {
        scroll: { value: slowFrame, baseline: bare.slowFrame },
        cards: { value: mostCards },
        page: { value: lastPage, baseline: secondPage },
      };
    });
  },
};
