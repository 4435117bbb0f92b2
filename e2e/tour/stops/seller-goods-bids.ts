/*
 * Lists the tour's stops for price reduction bids, as received by the seller and as made by the
 * buyer, along with search and detail pages. The two shared objects fix a side's route and
 * account, and seeded bids and goods supply the ids to act on.
 */
import { priceReductionsApi } from '#/core/api/order/priceReductions';
import { bidOf, searchBids } from '#/e2e/support/bids';
import type { Stop } from '#/e2e/tour/stop';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { BIDS } from '#/sandbox/world/orders/bidSeeds';

const received = { route: 'SellerPriceReductionContainer', account: 'seller' } as const;
const made = { route: 'BuyerPriceReductionContainer', account: 'buyer' } as const;

export const stops: Stop[] = [
  { ...received, shows: '同意降价' },
  {
    ...received,
    variant: 'accept',
    params: { defaultSelect: 1 },
    // Presses the button within this one bid, as others in the list can offer it too.
    steps: (app) => bidOf(app, BIDS.equipment.id).button('同意降价').click(),
    shows: '您确定同意求降价吗？',
  },
  { ...received, variant: 'accepted', params: { defaultSelect: 2 }, shows: '查看订单' },
  { ...received, variant: 'empty', account: 'newcomer', shows: '什么都没找到呢～' },
  { ...made, shows: '立即支付' },
  {
    ...made,
    variant: 'failed',
    before: (app) => app.override(priceReductionsApi.list, { code: 1, message: '系统繁忙' }),
    shows: '重新加载',
  },
  { ...made, variant: 'refunds', steps: (app) => app.tab('已失败').click(), shows: '查看退款' },
  {
    route: 'SellerPriceReductionSearch',
    account: 'seller',
    steps: (app) => searchBids(app, GOODS.equipment),
    shows: '拒绝降价',
  },
  {
    route: 'BuyerPriceReductionSearch',
    account: 'buyer',
    steps: (app) => searchBids(app, GOODS.mobileAccount),
    shows: '立即支付',
  },
  {
    route: 'PriceReductionDetail',
    account: 'buyer',
    // Reaches the detail page as a user would and takes the id from its route. The failed tab
    // comes first because the bid is listed there, and the route must have changed before the last
    // entry is read.
    async params(app) {
      await app.navigate('BuyerPriceReductionContainer');
      await app.tab('已失败').click();
      await bidOf(app, BIDS.failed.id).card.click();
      await app.expectRoute('PriceReductionDetail');
      return (await app.routes()).at(-1)?.params as { id: string };
    },
    shows: '失败原因',
  },
];
