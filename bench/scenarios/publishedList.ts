import { defineScrollerOf, timeLastPages, timeSecondPages } from '#/bench/paging';
import type { Scenario, Visit } from '#/bench/stage';
import { publishedGoodsApi } from '#/core/api/goods/publishedGoods';
import { GAMES } from '#/sandbox/world/catalogue/games';

const LAST_PAGE = 50;
const ROWS_OF_A_PAGE = 20;

async function openList({ app }: Visit) {
  await app.navigate('GoodsPublishListController', {});
  await app.button('下架').first().waitFor();
  await app.settle();
}

const SCREEN = { list: '[data-testid="published-goods"]', path: publishedGoodsApi.list.path, open: openList };

export const publishedList: Scenario<'published'> = {
  figures: ['published'],
  runs: 3,
  run: ({ inApp }) =>
    inApp(async (visit) => {
      for (let count = 0; count < LAST_PAGE * ROWS_OF_A_PAGE; count++)
        visit.world.goods.add({ game: GAMES.flagship, type: '账号', owner: 'seller' });
      await visit.page.addInitScript(defineScrollerOf);
      await visit.app.open({ account: 'seller' });
      await openList(visit);
      const lastPage = await timeLastPages(visit, SCREEN, LAST_PAGE);
      return { published: { value: lastPage, baseline: await timeSecondPages(visit, SCREEN) } };
    }),
};
