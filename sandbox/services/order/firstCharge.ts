/*
 * Reports the first-charge goods listed for a given account. It takes no signed-in user, and an
 * empty list makes `Success` false.
 */
import { firstChargeApi } from '#/core/api/order/firstCharge';
import { serve } from '#/sandbox/gateway/handlers';
import { firstChargesOf } from '#/sandbox/world/firstChargeAccounts';

export const firstCharge = serve(firstChargeApi, {
  check({ account }, { world }) {
    const Data = firstChargesOf(account, world.goods, world.orders).map((goods) => ({
      Id: goods.number,
      LastId: goods.lastId,
      GoodsTypeId: goods.goodsTypeId,
    }));
    return { Success: Data.length > 0, Data };
  },
});
