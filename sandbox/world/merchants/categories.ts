import type { CategoryChoice } from '#/core/api/merchant/certificate';
import { RangeStatus } from '#/core/api/merchant/ranges';
import { refuse } from '#/sandbox/gateway/refusal';
import type { Funds } from '#/sandbox/world/funds/funds';
import type { Payments } from '#/sandbox/world/funds/payments';
import type { Ids } from '#/sandbox/world/ids';
import { awaitsCategories, type Merchant, type MerchantCategory } from '#/sandbox/world/merchants/record';

/** For each business category, in yuan. */
export const CATEGORY_FEE = 20;

export const newCategory = (ids: Ids, { LastId, GoodsTypeId }: CategoryChoice): MerchantCategory => ({
  id: ids.guid('merchant category'),
  lastId: LastId,
  goodsTypeId: GoodsTypeId,
  serviceFee: CATEGORY_FEE,
});

/** How mall merchants give up business categories and gain further ones. */
export function createMerchantCategories(ids: Ids, funds: Funds, payments: Payments) {
  function decide(merchant: Merchant, status: RangeStatus) {
    if (!awaitsCategories(merchant)) return refuse('当前没有待审核的类目');
    for (const category of merchant.requested) category.status = status;
    merchant.news.categories = true;
    return undefined;
  }

  function returnFees({ userId, requested }: Merchant) {
    const type = '退还技术服务费';
    funds.move(userId, 'balance', requested.length * CATEGORY_FEE, { type });
  }

  return {
    revoke(merchant: Merchant, id: string) {
      const kept = merchant.categories.filter((category) => category.id !== id);
      if (kept.length === merchant.categories.length) return refuse('经营类目不存在');
      if (kept.length === 0) return refuse('请至少保留一个经营类目');
      merchant.categories = kept;
      return undefined;
    },

    /** The newest application replaces one that was never paid for. */
    request(merchant: Merchant, choices: CategoryChoice[], returnUrl: string) {
      if (choices.length === 0) return refuse('请您至少选择一个经营类目');
      if (awaitsCategories(merchant)) return refuse('您有正在审核的经营类目');
      const isHeld = ({ LastId, GoodsTypeId }: CategoryChoice) =>
        merchant.categories.some(
          ({ lastId, goodsTypeId }) => lastId === LastId && goodsTypeId === GoodsTypeId,
        );
      if (choices.some(isHeld)) return refuse('所选经营类目已获准，无需重复申请');

      const requested = choices.map((choice) => ({
        ...newCategory(ids, choice),
        status: RangeStatus.Unpaid,
      }));
      merchant.requested = requested;
      return payments.request({
        payerId: merchant.userId,
        amount: requested.length * CATEGORY_FEE,
        purpose: '技术服务费',
        businessId: `LM${2025031800000 + ids.next('category application')}`,
        returnUrl,
        obstacle: () => (merchant.requested === requested ? undefined : refuse('该类目申请已失效')),
        onPaid() {
          for (const category of requested) category.status = RangeStatus.Waiting;
        },
      });
    },

    withdraw(merchant: Merchant) {
      if (!awaitsCategories(merchant)) return refuse('申请已审核，无法撤销');
      returnFees(merchant);
      merchant.requested = [];
      return undefined;
    },

    acknowledge(merchant: Merchant) {
      merchant.news.categories = false;
      if (!awaitsCategories(merchant)) merchant.requested = [];
    },

    approve(merchant: Merchant) {
      const refusal = decide(merchant, RangeStatus.Approved);
      if (!refusal) merchant.categories = [...merchant.requested, ...merchant.categories];
      return refusal;
    },

    reject(merchant: Merchant) {
      const refusal = decide(merchant, RangeStatus.Refused);
      if (!refusal) returnFees(merchant);
      return refusal;
    },
  };
}
