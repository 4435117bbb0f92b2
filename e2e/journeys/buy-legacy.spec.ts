/*
 * Drives the `GoodsList` screen through its drop-downs, filters, merchant tabs, link presets and
 * captcha. Most checks compare the last list query with what was tapped, since the query shows
 * whether a choice was really applied, added to the others or cleared. The helpers open the list
 * with or without a preset goods type and close the drop-down that comes up with it, so that a
 * test can go on to the list itself.
 */
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { chip, lastQuery, ON_SERVER, pagesAsked } from '#/e2e/support/goodsList';
import { scrollToEnd, scrollUntil } from '#/e2e/support/scrolling';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { GOODS } from '#/sandbox/world/goods/seeds';

const game = GAMES.flagship;
const server = nodeNamed(game, '剑啸九天');

const openList = (app: App, presets = {}) =>
  app.navigate('GoodsList', { gameId: game.Id, name: game.Name, ...presets });

/** Opens the list on a goods type, and closes the drop-down that shows it. */
async function openType(app: App, type: string, presets = {}) {
  // The part after the dash is the place of a child type, as the preset test below shows with 武器.
  // With 0 there, the chip of the parent type itself is checked.
  await openList(app, { shopType: `${goodsTypeNamed(game, type).Identtify}-0`, ...presets });
  await expect(chip(app, type)).toBeChecked();
  await app.back();
}

/**
 * Reopens the list without any presets, so whatever server it shows afterwards must have been
 * remembered. The goods type is not: 全部 is checked again.
 */
async function leaveAndReturn(app: App) {
  await app.button('返回').click();
  await openList(app);
  await expect(chip(app, '全部')).toBeChecked();
  await app.back();
}

test('a goods type leads to the servers, whose choice is remembered until it is reset', async ({ app }) => {
  await app.open();
  await openList(app);
  await chip(app, '装备').click();
  await chip(app, '武器').click();
  await chip(app, '电信一区').click();
  await chip(app, '烟雨江南').waitFor();
  // Servers are also found by the initials of their pinyin: JX fits 剑啸九天 (Jian Xiao) but not 烟雨江南,
  // which disappears.
  await app.field('搜索区服').fill('JX');
  await expect(chip(app, '烟雨江南')).toBeHidden();
  await chip(app, server.Name).click();
  await lastQuery(app).toMatchObject({ LastId: server.Id, GoodsType: goodsTypeNamed(game, '武器').Id });

  await leaveAndReturn(app);
  await app.button(server.Name).click();
  await expect(chip(app, server.Name)).toBeChecked();
  await app.button('重置').click();
  await app.button('确定').click();
  // Without a server the query falls back to the game's own id.
  await lastQuery(app).toMatchObject({ LastId: game.Id });

  await leaveAndReturn(app);
  await expect(app.button('游戏区服')).toBeVisible();
});

test('filters add up, and another goods type clears them', async ({ app }) => {
  await app.open();
  await openType(app, '游戏币');
  await app.button('交易方式').click();
  await chip(app, '邮寄交易').click();
  await app.button('综合排序').click();
  await app.role('radio', '单价从高到低').click();
  await app.button('筛选').click();
  // Leading zeros go and the decimals are cut, not rounded: 007.559 is sent as 7.55, where
  // rounding would give 7.56.
  await app.field('最低价').fill('007.559');
  await chip(app, '商品可投保').click();
  await app.button('确定').click();
  await lastQuery(app).toMatchObject({
    MinPrice: '7.55',
    MaxPrice: '',
    SortType: 6,
    SecurityList: ['3'],
    ShopAttributeIdentifyList: { jyfs: ['jyfs2'] },
  });
  // Loads further pages first, so that `PageIndex: 1` in the next check shows that another goods
  // type starts the list over.
  await scrollToEnd(app);

  await app.button('游戏币').click();
  await chip(app, '账号').click();
  await chip(app, '电信一区').waitFor();
  await app.back();
  // Compared with `toEqual`, so that a filter left over from the earlier type fails the test even
  // if it is an extra key.
  const unfiltered = {
    DealType: '',
    LastId: game.Id,
    MaxPrice: '',
    MinPrice: '',
    SecurityList: [],
    SortType: 1,
    Title: '',
    PageIndex: 1,
    PageSize: 20,
    ShopAttributeIdentifyList: {},
  };
  await lastQuery(app).toEqual({ ...unfiltered, GoodsType: goodsTypeNamed(game, '账号').Id });

  await app.button('筛选').click();
  await app.button('展开').click();
  await chip(app, '琴师').click();
  await app.button('确定').click();
  await lastQuery(app).toMatchObject({ ShopAttributeIdentifyList: { zy: ['zy5'] } });

  // Goes back to the type that was filtered first, to show that its old filters were dropped and
  // not merely set aside.
  await app.button('账号').click();
  await chip(app, '游戏币').click();
  await lastQuery(app).toEqual({ ...unfiltered, GoodsType: goodsTypeNamed(game, '游戏币').Id });
});

test("a server's coins are offered by merchants, and bought from the mall", async ({ app }) => {
  await app.open({ account: 'buyer' });
  await openType(app, '游戏币', ON_SERVER);
  await expect(app.role('heading', '电信一区/剑啸九天/游戏币')).toBeVisible();
  await app.tab('极速收货').click();
  await app.button('出货').first().waitFor();
  await app.tab('热卖商城').click();
  // The earlier offers show first, and fresh ones replace them.
  await app.settle();
  await app.button('购买').nth(1).click();
  await app.expectRoute('ShopMallOrderSureModal', { shopNumber: OFFERS.mallWithStep });
});

test('a link presets every chip', async ({ app }) => {
  const [type, child] = ['装备', '武器'].map((name) => goodsTypeNamed(game, name));
  await app.open();
  // The presets arrive as a link would bring them. Of the dashed filter string, 100 ends up as the
  // lowest price, while `Order: 4` selects 价格从高到低.
  await openList(app, {
    ...ON_SERVER,
    shopType: `${type?.Identtify}-${child?.Identtify}`,
    advancedFilter: '2-100-n-5-pz:pz2',
    Order: 4,
  });
  await expect(chip(app, '武器')).toBeChecked();
  await app.back();
  for (const name of ['武器', server.Name, '价格从高到低']) await expect(app.button(name)).toBeVisible();

  await app.button('筛选').click();
  for (const name of ['卖家发货', '安全保障', '史诗']) await expect(chip(app, name)).toBeChecked();
  await expect(app.field('最低价')).toHaveValue('100');
});

test('a captcha on page 2 leaves no gap, and a goods number moves the list to its goods', async ({ app }) => {
  await app.open();
  await openList(app, { Order: 2 });
  await app.text(/^库存/).first().waitFor();
  // The lock waits until goods are on screen. Set earlier, it would catch page 1 instead of page
  // 2.
  await app.act('lock-goods-list');
  const pass = app.frame().getByRole('button', { name: '直接通过' });
  await scrollUntil(app, () => pass.waitFor({ timeout: 5000 }));
  await pass.click();
  // Page 2 is asked for again after the captcha, not skipped in favour of page 3. Scrolling may
  // already have requested more, so only the first three requests count.
  await expect.poll(async () => (await pagesAsked(app)).slice(0, 3)).toEqual([1, 2, 2]);

  // A first page that got the captcha is requested again as a first page.
  await expect(pass).toBeHidden();
  await app.field('商品关键字').fill(GOODS.account);
  await app.act('lock-goods-list');
  await app.button('搜索').click();
  await pass.click();
  // The keyword is the number of an account on a certain server, so the list takes over both: the
  // type button reads 账号, and the placeholder 游戏区服 gives way.
  await expect(app.button('账号')).toBeVisible();
  await expect(app.button('游戏区服')).toBeHidden();
  await app.button(/绝版坐骑踏云麒麟/).click();
  await app.expectRoute('GoodsDetail', { ShopNumber: GOODS.account });
});
