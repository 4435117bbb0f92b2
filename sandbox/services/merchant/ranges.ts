import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { merchantRangesApi } from '#/core/api/merchant/ranges';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const merchantRanges = serve(merchantRangesApi, {
  count: signedIn((_, { world, user }) => ({
    Count: world.merchants.held(user, MerchantType.Mall)?.categories.length ?? 0,
  })),
});
