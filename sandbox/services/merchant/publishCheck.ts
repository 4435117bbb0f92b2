/*
 * Refuses goods reserved for merchants unless the user holds a mall merchant record. Only the
 * first goods type found counts, and an id that finds none passes.
 */
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { PublishRefusalCode, publishCheckApi, type RequiredMerchant } from '#/core/api/merchant/publishCheck';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { goodsTypesOf } from '#/sandbox/world/catalogue/lookups';

/**
 * Sent along with the refusal to say which certification is needed.
 */
const MALL_MERCHANT: RequiredMerchant = { MerchantType: '商城', MerchantTypeVal: MerchantType.Mall };

export const publishCheck = serve(publishCheckApi, {
  mayPublish: signedIn(({ GoodsType }, { world, user }) =>
    goodsTypesOf(GoodsType)[0]?.merchantsOnly && !world.merchants.held(user, MerchantType.Mall)
      ? refuse('您没有发布此类商品的权限', PublishRefusalCode.NotCertified, MALL_MERCHANT)
      : true,
  ),
});
