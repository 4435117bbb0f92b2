import { MerchantType, merchantInfoApi, OpenStatus } from '#/core/api/merchant/merchantInfo';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';

export const merchantInfo = serve(merchantInfoApi, {
  get: signedIn((query, { user }) => {
    const isHeld = user.isMerchant && toNumber(query.MerchantType) in MerchantType;
    return isHeld
      ? { Name: user.nickname, OpenStatus: OpenStatus.Open }
      : { OpenStatus: OpenStatus.Suspended };
  }),
});
