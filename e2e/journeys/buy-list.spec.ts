/*
 * Drives the `GoodsListViewNew` screen and the game search that leads to it. Filters are set by
 * tapping and checked in the last list query, while paging is checked through the sequence of page
 * numbers requested, which reveals repeated, skipped and restarted pages. Faults such as a
 * captcha, a dropped request or a flooded shelf are set up at a chosen moment, so their order
 * relative to opening and loading the list matters. The last test follows a search text to the
 * different screens it can lead to.
 */
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { chip, lastQuery, ON_SERVER, pagesAsked } from '#/e2e/support/goodsList';
import { scrollToEnd, scrollUntil } from '#/e2e/support/scrolling';
import { PROMOTION_CODE } from '#/sandbox/services/tg/promotionCodes';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { GOODS } from '#/sandbox/world/goods/seeds';

const game = GAMES.flagship;
const server = nodeNamed(game, '剑啸九天');

/**
 * `property` is the name of the goods type to open on; `more` adds further route parameters, such
 * as a server or a keyword.
 */
const openList = (app: App, property: string, more = {}) =>
  app.navigate('GoodsListViewNew', { gameId: game.Id, property, ...more });

/**
 * Counts and finds goods by the screenshot button on their cards.
 */
const cards = (app: App) => app.button('查看商品截图');

test('a route is asked for once, remembered, and forgotten on request', async ({ app }) => {
  await app.open();
  await app.navigate('GoodsListViewNew', { gameId: game.Id });
  await app.role('radio', '电信一区').click();
  await app.role('radio', server.Name).click();
  await lastQuery(app).toMatchObject({ LastId: server.Id, PageIndex: 1 });

  await app.button('返回').click();
  await app.navigate('GoodsListViewNew', { gameId: game.Id });
  await app.button(server.Name).click();
  await expect(app.role('radio', server.Name)).toBeChecked();
  await app.button('重置').click();
  await app.button('确定').click();
  // Resetting the route sends the game's id in place of the server's.
  await lastQuery(app).toMatchObject({ LastId: game.Id });

  await app.button('返回').click();
  await app.navigate('GoodsListViewNew', { gameId: game.Id });
  // The region question is back, which shows that the reset also removed the remembered route.
  // Before it, reopening the list went straight to the server.
  await expect(app.role('radio', '电信一区')).toBeVisible();
  await app.back();
  await expect(app.button('区服')).toBeVisible();
});

test('filters add up, and another goods type clears all but route and keyword', async ({ app }) => {
  await app.open();
  await openList(app, '装备', ON_SERVER);
  await app.field('商品关键字').fill('级');
  await app.button('类型').click();
  await chip(app, '武器').click();
  await app.button('价格').click();
  // Typed text is tidied to 500.12: the leading zero goes and the third decimal is cut. As 500.12
  // is above 200, confirming is refused.
  await app.field('最低价').fill('0500.129');
  await app.field('最高价').fill('200');
  await app.button('确定').click();
  await expect(app.text('最低价不能大于最高价')).toBeVisible();
  await expect(app.field('最低价')).toHaveValue('500.12');
  // The preset range overwrites both fields, which clears the conflict, and the query further down
  // carries 200 and 500.
  await chip(app, '200-500').click();
  await app.button('确定').click();
  await app.button('综合排序').click();
  await app.role('radio', '价格从高到低').click();
  await app.button('品质').click();
  // Chosen as 神话 then 史诗, yet the button and the query list 史诗 first, so the order of tapping does
  // not matter.
  await chip(app, '神话').click();
  await chip(app, '史诗').click();
  await app.button('确定').click();
  await expect(app.button('史诗、神话')).toBeVisible();
  await lastQuery(app).toMatchObject({ ShopAttributeIdentifyList: { pz: ['pz2', 'pz4'] } });
  await app.button('筛选').click();
  await chip(app, '卖家发货').click();
  await app.button('确定').click();
  await lastQuery(app).toMatchObject({
    GoodsType: goodsTypeNamed(game, '武器').Id,
    MinPrice: '200',
    MaxPrice: '500',
    SortType: 4,
    ShopAttributeIdentifyList: { pz: ['pz2', 'pz4'] },
    DealType: 2,
  });

  await app.tab('账号').click();
  // Server and keyword survive the change of type, everything else is back to its default.
  // `toEqual` also rules out a leftover `ShopAttributeIdentifyList`, which would be an extra key.
  await lastQuery(app).toEqual({
    DealType: '',
    GoodsType: goodsTypeNamed(game, '账号').Id,
    LastId: server.Id,
    SecurityList: [],
    SortType: 1,
    Title: '级',
    PageIndex: 1,
    PageSize: 20,
    MinPrice: '',
    MaxPrice: '',
  });
});

test('a mouse drags the goods types along without choosing one', async ({ app }) => {
  await app.open();
  await openList(app, '游戏币');
  await expect(app.tab('代练')).not.toBeInViewport();
  // The drag starts on a tab and ends elsewhere. It must move the row far enough to reveal 代练
  // without being taken for a click, so 游戏币 stays selected.
  await app.tab('坐骑').dragTo(app.button('返回'));
  await expect(app.tab('代练')).toBeInViewport();
  await expect(app.tab('游戏币')).toHaveAttribute('aria-selected', 'true');
});

test('accounts are narrowed in the sheet, previewed and opened', async ({ app }) => {
  await app.open();
  await openList(app, '账号');
  await app.button('切换为大图').click();
  // The sheet gets its attributes from the list, where they arrive with the quick chips.
  await expect(app.role('switch', '优质商品')).toBeVisible();
  await app.button('筛选').click();
  await app.field('搜索内容').fill('剑');
  await chip(app, '剑客').click();
  await app.button('职业').click();
  await expect(app.text('已选(1)')).toBeVisible();
  await app.field('最低等级').fill('110');
  await app.tab('服务保障').click();
  await expect(chip(app, '可换绑')).not.toBeInViewport();
  await expect(app.tab('服务保障')).toHaveAttribute('aria-selected', 'true');
  await chip(app, '支持过户').click();
  await app.button('确定').click();
  // A level range with only its lower end filled is sent as `min110` and a bare `max`.
  await lastQuery(app).toMatchObject({
    SecurityList: [8],
    ShopAttributeIdentifyList: { zy: ['zy1'], dj: ['min110', 'max'] },
  });

  await cards(app).first().click();
  await expect(app.text(/上传截图|自传截图/)).toBeVisible();
  await app.button(/关闭/).click();
  await app.button(/绝版坐骑踏云麒麟/).click();
  await app.expectRoute('GoodsDetail', { ShopNumber: GOODS.account });
  await expect(app.button('立即购买')).toBeVisible();
});

test('the first press on a coin card after a login buys', async ({ app }) => {
  await app.open();
  await openList(app, '游戏币', { seacherTitle: GOODS.coins });
  // The login happens while the list is already open, so its cards were drawn for a visitor. A
  // single press must still reach the order, without a second one to wake it up.
  await app.signIn('buyer');
  await app.button('购买').click();
  await app.expectRoute('OrdinaryOrderSureModal', { shopNumber: GOODS.coins });
  await expect(app.button(/^确认订单/)).toBeVisible();
});

test('a frozen buyer is told why', async ({ app }) => {
  await app.open({ account: 'frozen' });
  await openList(app, '游戏币', { seacherTitle: GOODS.coins });
  await app.button('购买').click();
  await expect(app.text('您的账户购买商品功能已被冻结！')).toBeVisible();
  await expect(app.text(/多次下单后恶意取消/)).toBeVisible();
});

test('a captcha met while paging restarts the list only once it is solved', async ({ app }) => {
  await app.open();
  await openList(app, '账号');
  await cards(app).first().waitFor();
  await app.act('lock-goods-list');
  const captchaButton = (name: string) => app.frame().getByRole('button', { name });
  /** The captcha takes a moment to appear, and scrolling on meanwhile requests the page once more. */
  async function meetCaptcha(asked: number[]) {
    // Polls the whole sequence, so a page requested too often fails here just like one not
    // requested at all.
    await scrollUntil(app, () => expect.poll(() => pagesAsked(app), { timeout: 5000 }).toEqual(asked));
    await captchaButton('直接通过').waitFor();
  }

  await meetCaptcha([1, 2]);
  await captchaButton('关闭').click();
  await expect(captchaButton('关闭')).toBeHidden();
  // Returns to the top so that scrolling down reaches the end of the loaded goods anew and
  // triggers the next request.
  await app.button('回到顶部').click();
  await expect(app.button('回到顶部')).toBeHidden();

  // The second 2 comes from scrolling again. Had closing the captcha restarted the list, a 1 would
  // stand between the two.
  await meetCaptcha([1, 2, 2]);
  await captchaButton('直接通过').click();
  // Solving it adds the 1: the list begins again from its first page, and its first goods are back
  // in view.
  await expect.poll(() => pagesAsked(app)).toEqual([1, 2, 2, 1]);
  await expect(app.button(/绝版坐骑踏云麒麟/)).toBeInViewport();
});

test('a page lost to the network is asked for again, and three pages end the list', async ({ app }) => {
  await app.open();
  await openList(app, '账号');
  await cards(app).first().waitFor();
  // Set only after the first cards have shown, so the one dropped request is the one for page 2.
  await app.override(goodsQueryApi.list, { drop: true, times: 1 });
  await scrollUntil(app, () => app.text('请检查您的网络是否已经连接').waitFor({ timeout: 5000 }));

  await app.button('回到顶部').click();
  await expect(app.button('回到顶部')).toBeHidden();
  await scrollToEnd(app);
  // Page 2 appears twice, as lost and as repeated, and nothing follows page 3, even though the
  // list was scrolled to its end.
  expect(await pagesAsked(app)).toEqual([1, 2, 2, 3]);
});

test('two thousand goods scroll by with few cards mounted', async ({ app }) => {
  await app.act('flood-shelf');
  await app.open();
  // Without a graphics card, drawing the sandbox's pictures would take most of the time.
  await app.page.addStyleTag({ content: 'img { display: none !important }' });
  await openList(app, '账号');
  await cards(app).first().waitFor();

  // The function runs inside the browser, where `cards` and other values of this test are out of
  // reach, hence the button's label is written out again. Staying in the page also allows a count
  // after each frame.
  const mostCards = await app.page.getByTestId('goods-list').evaluate(async (list) => {
    // Takes the first element whose content is taller than its box, as the element that scrolls
    // may be the list or a box within it.
    const scroller = [list, ...list.querySelectorAll('div')].find(
      (box) => box.scrollHeight > box.clientHeight,
    );
    let most = 0;
    while (scroller && !list.textContent?.includes('已经到底了呢')) {
      scroller.scrollTop += 2000;
      // Gives the list a frame to swap its cards before they are counted, and keeps the peak
      // rather than the final number.
      await new Promise(requestAnimationFrame);
      most = Math.max(most, list.querySelectorAll('[aria-label="查看商品截图"]').length);
    }
    return most;
  });
  expect(mostCards).toBeLessThanOrEqual(40);
  // 103 pages of 20 make room for 2060 goods. Each page must be requested once and in order, from
  // 1 to 103, despite the fast scrolling.
  expect(await pagesAsked(app)).toEqual(Array.from({ length: 103 }, (_, index) => index + 1));
});

async function search(app: App, text: string) {
  await app.navigate('Buy');
  await app.button('搜索游戏名称').click();
  // The field takes the focus by itself; waiting for that makes sure the search screen is ready
  // before text goes in.
  await expect(app.field('搜索内容')).toBeFocused();
  await app.field('搜索内容').fill(text);
  await app.button('搜索').click();
}

test('the game search finds games, goods and the promotion page', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await search(app, '苍穹');
  await app.text('搜索结果').waitFor();
  await app.button(game.Name).click();
  await app.expectRoute('GoodsListViewNew', { gameId: game.Id });
  await app.navigate('Buy');
  // An array in `toHaveText` also fixes the number of buttons, so the game must be the only recent
  // choice.
  await expect(app.role('group', '最近选择').getByRole('button')).toHaveText([game.Name]);

  await app.button('搜索游戏名称').click();
  await expect(app.role('group', '历史搜索').getByRole('button').nth(1)).toHaveText(game.Name);
  await app.button('清空历史搜索').click();
  await expect(app.text('历史搜索')).toBeHidden();

  // The same box leads to three places: the account's number opens its details, the coins' number
  // fills the keyword of a list, and the promotion code opens a page in a frame.
  await search(app, GOODS.account);
  await app.expectRoute('GoodsDetail', { ShopNumber: GOODS.account });
  await search(app, GOODS.coins);
  await expect(app.field('商品关键字')).toHaveValue(GOODS.coins);
  await expect(app.text('7500万金=100元')).toBeVisible();
  await search(app, PROMOTION_CODE);
  await expect(app.frame().getByText('邀请好友，一起赚')).toBeVisible();
});
