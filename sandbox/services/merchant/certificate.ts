/*
 * Takes a merchant application from the choice of a type through paying, cancelling and leaving.
 * The listing calls split the types into those the user has a record for and those still open.
 * Steps on an existing record share onOwnMerchant, which finds the record and turns the action's
 * outcome into the answer.
 */
import { certificateApi, DepositRefusalCode, IneligibleReason } from '#/core/api/merchant/certificate';
import { addressOf } from '#/sandbox/addresses';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { Refusal } from '#/sandbox/gateway/refusal';
import { KINDS, kindOf } from '#/sandbox/world/merchants/kinds';
import { listedStatus, type Merchant } from '#/sandbox/world/merchants/record';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

/**
 * Undefined stands for success, which onOwnMerchant answers as true.
 */
type Action = (merchant: Merchant, world: World) => Refusal | undefined;

/**
 * Takes the action first and returns a handler for signedIn to wrap, so an action runs only with a
 * record in hand. applyToLeave builds such a handler and calls it at once, after it has refused a
 * blank reason.
 */
const onOwnMerchant =
  (action: Action) =>
  ({ MerchantType }: { MerchantType: string | number }, { world, user }: { world: World; user: User }) => {
    const merchant = world.merchants.get(user, toNumber(MerchantType));
    return merchant ? (action(merchant, world) ?? true) : refuse('您还没有申请此类商家');
  };

export const certificate = serve(certificateApi, {
  applied: signedIn((_, { world, user }) =>
    world.merchants.of(user.id).map((merchant) => ({
      MerchantType: merchant.kind.code,
      Name: merchant.kind.name,
      Icon: merchant.kind.icon,
      Status: listedStatus(merchant),
    })),
  ),
  open: signedIn((_, { world, user }) =>
    KINDS.filter(({ code }) => !world.merchants.get(user, code)).map(({ code, name, icon }) => ({
      Id: code,
      Name: name,
      Icon: icon,
    })),
  ),

  deposit: signedIn(({ MerchantType }, { user }) => {
    const kind = kindOf(toNumber(MerchantType));
    if (!kind) return refuse('暂不支持申请此类商家');
    // An account frozen for buying is refused with both reasons together, in the data that goes
    // with the code.
    if (user.frozen.buying) {
      const ErrCode = [IneligibleReason.LowCredit, IneligibleReason.FewSales];
      return refuse('您暂不符合入驻条件', DepositRefusalCode.NotEligible, { ErrCode });
    }
    // The deposit goes out as text with two decimals: 500 becomes '500.00'.
    return {
      Deposit: kind.deposit.toFixed(2),
      ProtocolUrl: addressOf('www', '/agreement/merchant'),
      DetailUrl: addressOf('www', '/agreement/merchant-kinds'),
    };
  }),

  state: signedIn(({ MerchantType }, { world, user }) => {
    const merchant = world.merchants.get(user, toNumber(MerchantType));
    // Gives the stored status, where the applied list shows the one from listedStatus. Without a
    // record the answer is an empty object and not a refusal.
    return merchant ? { Status: merchant.status, StatusRemark: merchant.remark } : {};
  }),

  apply: signedIn((application, { world, user }) => {
    const parameters = world.merchants.requestApplication(user, application);
    // A refusal must go out bare; only real pay parameters are wrapped.
    return parameters instanceof Refusal ? parameters : { PayParaInfo: parameters };
  }),
  cancelApply: signedIn(onOwnMerchant((merchant, { merchants }) => merchants.cancelApplication(merchant))),

  applyToLeave: signedIn(({ Reason, ...ofType }, context) =>
    Reason.trim()
      ? onOwnMerchant((merchant, { merchants }) => merchants.applyToLeave(merchant))(ofType, context)
      : refuse('请填写退出理由'),
  ),
  cancelLeaving: signedIn(onOwnMerchant((merchant, { merchants }) => merchants.cancelLeaving(merchant))),

  acknowledge: signedIn(onOwnMerchant((merchant, { merchants }) => merchants.acknowledge(merchant))),
});
