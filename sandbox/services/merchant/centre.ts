/*
 * Lets a merchant open or rest the shop, add to the deposit and change the greeting. The first two
 * act on the one record held for the given type, while the greeting is written to all of the
 * user's recycler records.
 */
import { merchantCentreApi } from '#/core/api/merchant/centre';
import { OpenStatus } from '#/core/api/merchant/merchantInfo';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { Refusal } from '#/sandbox/gateway/refusal';

const notHeld = () => refuse('您还不是此类商家');

export const merchantCentre = serve(merchantCentreApi, {
  switchOpenStatus: signedIn((query, { world, user }) => {
    const merchant = world.merchants.held(user, toNumber(query.MerchantType));
    if (!merchant) return notHeld();
    // Must come before the assignment below, or a switch would overwrite the suspension.
    if (merchant.openStatus === OpenStatus.Suspended) return refuse('商家服务被暂停，无法切换营业状态');
    // A value other than Open counts as Resting, so a request cannot set Suspended here.
    merchant.openStatus =
      toNumber(query.OpenStatus) === OpenStatus.Open ? OpenStatus.Open : OpenStatus.Resting;
    return true;
  }),

  appendDeposit: signedIn(({ MerchantType, Deposit, ReturnUrl }, { world, user }) => {
    const merchant = world.merchants.held(user, toNumber(MerchantType));
    if (!merchant) return notHeld();
    const PayParaInfo = world.merchants.requestDeposit(merchant, toNumber(Deposit), ReturnUrl);
    return PayParaInfo instanceof Refusal ? PayParaInfo : { PayParaInfo };
  }),

  editGreetings: signedIn(({ MerchantGreetings }, { world, user }) => {
    const recyclers = world.merchants.of(user.id).filter(({ kind }) => kind.isRecycler);
    for (const merchant of recyclers) merchant.greeting = MerchantGreetings;
    // False tells the caller that there was no recycler record to change.
    return recyclers.length > 0;
  }),
});
