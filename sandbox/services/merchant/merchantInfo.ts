import { merchantInfoApi, OpenStatus } from '#/core/api/merchant/merchantInfo';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';

export const merchantInfo = serve(merchantInfoApi, {
  get: signedIn(({ MerchantType }, { world, user }) => {
    const merchant = world.merchants.held(user, toNumber(MerchantType));
    if (!merchant) return { OpenStatus: OpenStatus.Suspended };
    return {
      Name: merchant.shopName,
      Logo: merchant.logo,
      MerchantType: merchant.kind.name,
      OpenStatus: merchant.openStatus,
      AuditInfo: merchant.suspension,
      Deposit: merchant.deposit,
      WarnCount: merchant.warnings,
      ExpireDate: merchant.expiresOn,
      Greetings: merchant.greeting,
      IsRecycleMerchant: merchant.kind.isRecycler ?? false,
      IsNewExitStatus: merchant.news.leaving,
      IsNewAppendBusinessCategoryStatus: merchant.news.categories,
    };
  }),
});
