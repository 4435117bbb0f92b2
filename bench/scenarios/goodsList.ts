import { percentile } from '#/bench/figures';
import { defineScrollerOf, timeLastPages, timeSecondPages } from '#/bench/paging';
import type { Scenario, Visit } from '#/bench/stage';
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { GAMES } from '#/sandbox/world/catalogue/games';

const GOODS_COUNT = 2000;
const LAST_PAGE = 100;
const GOODS_LIST = '[data-testid="goods-list"]';
const CARD = '[aria-label="查看商品截图"]';

/** A fast scroll for some seconds, from each of these places: 0.5 is the middle of the list. */
const FLING = { pointsPerSecond: 2000, seconds: 3, starts: [0.05, 0.5, 0.9] };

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

const SCREEN = { list: GOODS_LIST, path: goodsQueryApi.list.path, open: openList };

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
      const lastPage = await timeLastPages(visit, SCREEN, LAST_PAGE);
      const { slowFrame, mostCards } = await scrollThrough(visit, GOODS_LIST);
      const secondPage = await timeSecondPages(visit, SCREEN);
      return {
        scroll: { value: slowFrame, baseline: bare.slowFrame },
        cards: { value: mostCards },
        page: { value: lastPage, baseline: secondPage },
      };
    });
  },
};
