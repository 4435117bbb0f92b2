/*
 * Follows one sale from both sides, with a seller and a buyer open at the same time as separate
 * apps. The seller's goods wait for approval, the buyer bids below the price and pays, the seller
 * accepts and delivers, and the buyer confirms receipt. The goods number links the two sides. The
 * seller's balance, read before and after, shows that the money has arrived.
 */
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { OrderDealType } from '#/core/api/order/codes';
import type { App } from '#/e2e/support/app';
import { bidOf, NEW_BID } from '#/e2e/support/bids';
import { confirmReceipt, deliverWithProof, purse } from '#/e2e/support/deals';
import { expect, test } from '#/e2e/support/fixtures';
import { payAtCashier } from '#/e2e/support/payments';
import { choosePictures } from '#/e2e/support/pictures';
import { goodsRow } from '#/e2e/support/publishedGoods';
import { answerQuestion, enterPrice, skipCallOffer, stateAttributes } from '#/e2e/support/publishing';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { choiceOf } from '#/testing/publishing';

/** The platform looks at the goods of this game before it lists them. */
const REVIEWED = choiceOf(GAMES.roomNumbers, '曙光服', GoodsTypeProperty.Equipment, OrderDealType.Mall);

async function publish(seller: App) {
  await skipCallOffer(seller);
  await seller.navigate('Sell', {});
  await seller.navigate('PublishGameEquipments', REVIEWED);
  await stateAttributes(seller);
  await seller.field('商品标题').fill('霜华长剑 带孔');
  await enterPrice(seller, '268');
  await seller.field('出货角色').fill('青锋');
  await choosePictures(seller, () => seller.button('上传商品图片').click(), 1);
  await seller.role('checkbox', '同意用户服务协议').click();
  await seller.button('确认发布').click();
  await answerQuestion(seller);
}

test('goods are published, reviewed, bid for and sold, and the money reaches the seller', async ({
  app: buyer,
  seller,
}) => {
  // Triples the time limit, as this journey goes through two apps and many pages.
  test.slow();
  // Read before anything is sold, so that the end can be compared with the start and needs no
  // fixed balance.
  const balance = await purse(seller, '我的余额');
  await publish(seller);
  await seller.expectRoute('CheckingView');
  // Takes the number from the latest request for the goods' details. The route check before it
  // makes sure that the page after publishing has been reached.
  const number = String((await seller.calls(shopDetailApi.get)).at(-1)?.query.ShopNumber);
  await seller.button('我发布的商品').click();
  await seller.tab('等待审核').click();
  await expect(goodsRow(seller, number).row).toBeVisible();
  // Stands in for the staff's decision. The goods move from the waiting tab to the listed one, and
  // the buyer opens them after that.
  await seller.act('approve-goods', { number });
  await seller.tab('已上架').click();
  await expect(goodsRow(seller, number).row).toBeVisible();

  await buyer.open({ account: 'buyer' });
  await buyer.navigate('GoodsDetail', { ShopNumber: number });
  await buyer.button('求降价').click();
  await buyer.field('收货角色').fill('慕容听雪');
  await buyer.field('房间号').fill('听雪的房间');
  await buyer.field('您的出价').fill('250');
  await buyer.role('checkbox', '同意用户服务协议').click();
  await buyer.button(/^确认订单/).click();
  await payAtCashier(buyer);
  await buyer.expectRoute('BuyerPriceReductionContainer');

  await seller.navigate('SellerPriceReductionContainer', {});
  await bidOf(seller, NEW_BID).button('同意降价').click();
  // Searched within the dialog, because a name given as a string also matches longer ones, such as
  // that of the button just pressed.
  await seller.role('dialog').getByRole('button', { name: '同意' }).click();
  await seller.tab('已同意').click();
  await bidOf(seller, NEW_BID).button('查看订单').click();
  await seller.button('上传截图').click();
  await deliverWithProof(seller);

  await buyer.tab('已同意').click();
  await bidOf(buyer, NEW_BID).button('查看订单').click();
  await confirmReceipt(buyer);
  // Polls because the seller's balance may lag behind the buyer's confirmation. The gain is the
  // 250 of the bid, not the 268 asked, and the comparison allows for rounding in the sum.
  await expect.poll(() => purse(seller, '我的余额')).toBeCloseTo(balance + 250);
});
