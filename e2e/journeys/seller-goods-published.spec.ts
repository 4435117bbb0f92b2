/*
 * Manages a seller's published goods: review, price and stock, shelf, placement on top, correction
 * after a rejection, and search. The tests act on a row of the list and expect the same row to
 * show the result, which they follow by title where its number may change and by number elsewhere.
 * Where another side is needed, the sandbox approves the goods or the app signs in as a buyer.
 * Calls recorded by the sandbox show when a further page was asked for, which the screen alone
 * wouldn't tell.
 */
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { publishedGoodsApi } from '#/core/api/goods/publishedGoods';
import { OrderDealType } from '#/core/api/order/codes';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { goodsRow, searchPublished } from '#/e2e/support/publishedGoods';
import { answerQuestion, enterPrice, fillInCoins, skipCallOffer } from '#/e2e/support/publishing';
import { scrollUntil } from '#/e2e/support/scrolling';
import { expectServiceChat } from '#/e2e/support/serviceChat';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { serversOf } from '#/sandbox/world/catalogue/lookups';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { choiceOf } from '#/testing/publishing';

/**
 * Compared as plain text, not as a pattern, so the plus sign needs no escape.
 */
const WAND = '+18 精良·赤霄法杖 双暴击词条';

/** A change of price lists goods under a new number, so these are found by their title. */
function titledRow(app: App, title: string) {
  // The row is looked up again at each use, so it still matches once the goods have a new number.
  // Exact names keep a button from being mistaken for one with a longer label.
  const row = app.inFront(app.page.getByTestId(/^goods-/)).filter({ hasText: title });
  return { row, button: (name: string) => row.getByRole('button', { name, exact: true }) };
}

test('goods that wait for their review are found under its tab, and then on the shelf', async ({ app }) => {
  const server = serversOf(GAMES.roomNumbers)[0]?.Name ?? '';
  await app.open({ account: 'seller', os: 'android' });
  await skipCallOffer(app);
  await app.navigate(
    'PublishGameCoins',
    choiceOf(GAMES.roomNumbers, server, GoodsTypeProperty.Coins, OrderDealType.ServiceDelivery),
  );
  await fillInCoins(app);
  await app.button('确认发布').click();
  await answerQuestion(app);

  await app.expectRoute('CheckingView');
  await app.button('我发布的商品').click();
  await app.tab('等待审核').click();
  // The number isn't known yet, so the row is found by the quantity and price in its title.
  const { row } = titledRow(app, '1000万金=88.00元');
  await expect(row).toContainText('等待审核');
  // The test id is the goods number behind a prefix, so goods-123 would give 123. The approval
  // needs the bare number.
  const number = ((await row.getAttribute('data-testid')) ?? '').replace('goods-', '');
  // Stands in for the reviewer; the change is looked for under another tab, not in the row already
  // on screen.
  await app.act('approve-goods', { number });
  await app.tab('已上架').click();
  await expect(row).toContainText('审核成功');

  await app.button('我发布的商品').click();
  // Narrows the list to accounts, so the coins published above must drop out.
  await app.role('radio', '账号').click();
  await expect(row).toBeHidden();
  // These two boxes add the role name and the game account to the rows.
  await app.role('checkbox', '查看角色名称').click();
  await app.role('checkbox', '查看游戏账号').click();
  const account = goodsRow(app, GOODS.account).row;
  await expect(account).toContainText('角色名称：剑心通明');
  await expect(account).toContainText('游戏账号：xinghe0612');
  // One step back must reach the user's own tab, not the form that was just published.
  await app.back();
  await expect(app.tab('我的')).toHaveAttribute('aria-selected', 'true');
});

test('a price and a stock beyond their bounds are corrected, and a card puts the goods on top', async ({
  app,
}) => {
  const { row, button } = titledRow(app, '【115级拳师】19万战力');
  await app.open({ account: 'seller' });
  await app.navigate('GoodsPublishListController', {});
  await button('改价').click();
  // Editing starts in the price field, so a new price can be typed at once.
  await expect(row.getByLabel('商品价格')).toBeFocused();
  await row.getByLabel('商品价格').fill('3');
  await row.getByLabel('商品库存').fill('500');
  // Loads a second page while the row is still being edited. What has been typed must survive the
  // growth of the list, since it is saved only after scrolling back.
  await scrollUntil(app, async () =>
    expect((await app.calls(publishedGoodsApi.list)).length).toBeGreaterThan(1),
  );
  // A single turn of the wheel may not reach the top, so it is repeated until the button is in
  // view. The short timeout keeps a failed try from holding up the next.
  await expect(async () => {
    await app.page.mouse.wheel(0, -5000);
    await expect(button('保存')).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [50] });
  await button('保存').click();
  // Both values were out of bounds: the price of 3 is raised to 10.00 and the stock of 500 lowered
  // to 99.
  await expect(row).toContainText(/¥ 10\.00.*共99件/);
  await app.expectRoute('GoodsPublishListController');

  await button('下架').click();
  await app.button('确定').click();
  await expect(row).toContainText('商品下架');
  await button('上架').click();
  await expect(row).toContainText('审核成功');

  // Without a card the button offers an exchange. After that is done on the mobile site, the
  // second tap spends the card.
  await button('置顶').click();
  await app.button('立即兑换').click();
  await app.frame().getByRole('button', { name: '兑换置顶卡' }).click();
  await expect(app.frame().getByText('您有 1 张')).toBeVisible();
  await app.button('返回').click();
  await button('置顶').click();
  // Accepts 20 to 29 hours, so the test doesn't depend on the exact time left.
  await expect(row).toContainText(/置顶剩余 2\d小时/);

  // The buyer opens the goods by their old number, as from a former link. The page must lead on to
  // the present goods with the corrected price.
  await app.signIn('buyer');
  await app.navigate('GoodsDetail', { ShopNumber: GOODS.officialPicturesOnly });
  await app.button('点击查看最新商品').click();
  await expect(app.text('￥10.00')).toBeVisible();
});

test('rejected goods are corrected in their form; accounts on the mobile site; a frozen seller is told why', async ({
  app,
}) => {
  const rejected = goodsRow(app, GOODS.rejectedEquipment);
  await app.open({ account: 'seller' });
  await skipCallOffer(app);
  await app.navigate('GoodsPublishListController', {});
  await app.tab('未上架').click();
  await rejected.button('失败原因').click();
  await expect(app.role('dialog').getByText('商品截图不清晰，请重新上传。')).toBeVisible();
  await app.button('我知道了').click();
  await rejected.button('编辑').click();
  await app.expectRoute('PublishGameEquipments', { shopNo: GOODS.rejectedEquipment });
  // The price is entered and the terms are accepted again before the rejected goods can be sent in
  // once more.
  await enterPrice(app, '99');
  await app.role('checkbox', '同意用户服务协议').click();
  await app.button('确认发布').click();
  await answerQuestion(app);
  await app.expectRoute('GoodsPublishListController');
  // Sent in again, the goods are no longer among those off the shelf.
  await expect(rejected.row).toBeHidden();

  // These goods are an account, so the edit leads to the mobile site. The pattern is tied to the
  // end of the address, so the goods number must come last and in full.
  await goodsRow(app, GOODS.rejected).button('编辑').click();
  await app.expectRoute('webView', {
    url: expect.stringMatching(new RegExp(`publish_account_form\\?.*goodsnumber=${GOODS.rejected}$`)),
  });

  await app.signIn('frozen-seller');
  await app.navigate('GoodsPublishListController', {});
  await app.button('编辑').first().click();
  await expect(app.text('您的账户发布商品功能已被冻结！')).toBeVisible();
  await app.role('link', '联系客服').click();
  await expectServiceChat(app);
});

test('a search pages its results, and changes the stock from what it is now', async ({ app }) => {
  const wand = titledRow(app, WAND);
  await app.open({ account: 'seller' });
  await app.navigate('GoodsPublishSearchList');
  // A lone space counts as an empty search and is refused.
  await searchPublished(app, ' ');
  await expect(app.text('搜索内容不能为空')).toBeVisible();
  // Search and check are repeated together, because waiting longer for a result wouldn't send a
  // search that had been lost. The short timeout leaves room for further tries.
  await expect(async () => {
    await searchPublished(app, '级');
    await expect(goodsRow(app, GOODS.account).row).toBeVisible({ timeout: 1000 });
  }).toPass();
  // Scrolls until the latest request asks for page 2 with the same keyword, so paging must keep
  // the search.
  await scrollUntil(app, async () =>
    expect((await app.calls(publishedGoodsApi.list)).at(-1)).toMatchObject({
      query: { PageIndex: '2', Keyword: '级' },
    }),
  );

  // A new search shows its first results.
  await expect(async () => {
    await searchPublished(app, '战力');
    // The whole row has to be visible, which fails if the list stays scrolled down from the search
    // before.
    await expect(goodsRow(app, GOODS.account).row).toBeInViewport({ ratio: 1, timeout: 1000 });
  }).toPass();

  await expect(async () => {
    await searchPublished(app, '赤霄法杖');
    await expect(wand.row).toBeVisible({ timeout: 1000 });
  }).toPass();
  await wand.button('改价').click();
  const stock = wand.row.getByLabel('商品库存');
  // Editing must start from the present stock, not from an empty field.
  await expect(stock).toHaveValue('3');
  // Text without a digit leaves no usable number, so saving is refused as if the field were empty,
  // and editing goes on.
  await stock.fill('两件');
  await wand.button('保存').click();
  await expect(app.text('商品库存不能为空')).toBeVisible();
  await stock.fill('2');
  await wand.button('保存').click();
  await expect(wand.row).toContainText('共2件');
  await wand.button('下架').click();
  await app.button('确定').click();
  await expect(wand.row).toContainText('商品下架');
  // Taking the goods off the shelf must send one request, not several.
  expect(await app.calls(publishedGoodsApi.takeListOffShelf)).toHaveLength(1);
});
