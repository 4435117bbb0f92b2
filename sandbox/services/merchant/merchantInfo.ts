/*
 * Describes the user's merchant record of one type. Full details need a record that is held;
 * otherwise the answer shrinks to a suspended status and the leaving flag.
 */
import { merchantInfoApi, OpenStatus } from '#/core/api/merchant/merchantInfo';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { isHeld } from '#/sandbox/world/merchants/record';

export const merchantInfo = serve(merchantInfoApi, {
  get: signedIn(({ MerchantType }, { world, user }) => {
    const merchant = world.merchants.get(user, toNumber(MerchantType));
    // Tests isHeld separately so that a record no longer or not yet held can still report its
    // leaving news. With no record at all the flag is undefined.
    if (!merchant || !isHeld(merchant)) {
      return { OpenStatus: OpenStatus.Suspended, IsNewExitStatus: merchant?.news.leaving };
    }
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
