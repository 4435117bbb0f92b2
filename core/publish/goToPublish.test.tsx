/*
 * Checks which screen each kind of goods opens and whether the choice goes into the publish
 * history. Each row adds its own fields to a common choice, calls `goToPublish` as a signed-in
 * seller, then compares the route and the recorded history calls.
 */
import { publishHistoryApi } from '#/core/api/game/publishHistory';
import { OrderDealType } from '#/core/api/order/codes';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';
import { goToPublish } from './goToPublish';

const choice = { dealType: OrderDealType.SellerDelivery, gameId: 'g', lastId: 's', goodsTypeId: 't' };
const PAGE = 'https://m.velmora.test/#/publish_account_form';

// The last column is the goods type that the history must receive. A null child falls back to "t";
// a preset or an edit must add nothing, hence `undefined`.
test.each([
  ['游戏币', {}, 'PublishGameCoins', { title: '我要卖', ...choice }, 't'],
  ['装备', { childGoodsTypeId: 'c' }, 'PublishGameEquipments', { title: '我要卖', lastId: 's' }, 'c'],
  [
    '账号',
    { childGoodsTypeId: null },
    'webView',
    { url: `${PAGE}?shopTypeId=t&gameOtherId=s&DealType=2` },
    't',
  ],
  [
    '帐号',
    { childGoodsTypeId: 'c', quickPublishId: 'q' },
    'webView',
    { url: `${PAGE}?shopTypeId=c&gameOtherId=s&DealType=2&quickId=q` },
    undefined,
  ],
  [
    '账号',
    { childGoodsTypeId: 'c', isEdit: true, shopNo: 'G1' },
    'webView',
    { url: `${PAGE}?shopTypeId=c&gameOtherId=s&DealType=2&goodsnumber=G1` },
    undefined,
  ],
] as const)('%s with %j opens %s', async (goodsTypeProperty, more, route, params, remembered) => {
  const app = await renderApp({ account: 'seller' });
  await goToPublish({ ...choice, ...more, goodsTypeProperty });
  // `goToPublish` doesn't wait for the history call, so that call needs time to be made before it
  // is looked for.
  await settle();

  await app.expectRoute(route, params);
  expect(sandbox.calls(publishHistoryApi.add).map(({ body }) => body)).toEqual(
    remembered ? [{ GameLastId: 's', GoodsTypeId: remembered, TransactionType: 2 }] : [],
  );
});
