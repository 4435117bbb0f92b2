/*
 * Handles the categories a merchant deals in: those already in categories can be listed and
 * revoked, and those in requested can be applied for, followed, withdrawn and acknowledged.
 * Handlers go through withMerchant, which refuses without a held record. The exception is count,
 * which looks only at the mall type and gives 0 instead.
 */
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { type MerchantRange, merchantRangesApi } from '#/core/api/merchant/ranges';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toNumber } from '#/sandbox/gateway/params';
import { Refusal } from '#/sandbox/gateway/refusal';
import type { Merchant, MerchantCategory } from '#/sandbox/world/merchants/record';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

/**
 * Shapes both held and requested categories; audit adds the status itself, since this leaves it
 * out.
 */
const toRange = ({ id, lastId, goodsTypeId, serviceFee }: MerchantCategory): MerchantRange => ({
  Id: id,
  LastId: lastId,
  GoodsType: goodsTypeId,
  ServiceCharge: serviceFee,
});

/**
 * Whatever the callback returns, a refusal included, becomes the answer unchanged. cancelApply and
 * acknowledge hand over their methods unbound, so those must work without "this".
 */
function withMerchant<Answer>(
  { world, user }: { world: World; user: User },
  kind: string | number,
  answer: (merchant: Merchant) => Answer,
) {
  const merchant = world.merchants.held(user, toNumber(kind));
  return merchant ? answer(merchant) : refuse('您还不是此类商家');
}

export const merchantRanges = serve(merchantRangesApi, {
  count: signedIn((_, { world, user }) => ({
    Count: world.merchants.held(user, MerchantType.Mall)?.categories.length ?? 0,
  })),
  list: signedIn((query, context) =>
    withMerchant(context, query.MerchantType, ({ categories }) => pageOf(categories, query, toRange)),
  ),
  remove: signedIn((query, context) =>
    withMerchant(context, query.MerchantType, (merchant) =>
      context.world.merchantCategories.revoke(merchant, query.ListId),
    ),
  ),

  audit: signedIn((query, context) =>
    withMerchant(context, query.MerchantType, ({ requested }) =>
      requested.map((category) => ({ ...toRange(category), Status: category.status })),
    ),
  ),
  apply: signedIn(({ MerchantType: kind, Ranges, ReturnUrl }, context) =>
    withMerchant(context, kind, (merchant) => {
      const PayParaInfo = context.world.merchantCategories.request(merchant, Ranges, ReturnUrl);
      // Only pay parameters are wrapped, under the key that the constant's name supplies.
      return PayParaInfo instanceof Refusal ? PayParaInfo : { PayParaInfo };
    }),
  ),
  cancelApply: signedIn(({ merchantType }, context) =>
    withMerchant(context, merchantType, context.world.merchantCategories.withdraw),
  ),
  acknowledge: signedIn((query, context) =>
    withMerchant(context, query.MerchantType, context.world.merchantCategories.acknowledge),
  ),
});
