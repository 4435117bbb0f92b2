/*
 * Manages a user's bank cards and binds a new one in the middle of a payment. applyToBind ties a
 * binding to a pay attempt and returns a request number, which bindResult then uses to follow it;
 * payResult follows the payment of the attempt.
 */
import { CardKind, quickPayApi } from '#/core/api/newpay/quickPay';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import { bindingForm } from '#/sandbox/pages/bank';
import { QUICK_PAY_BANKS } from '#/sandbox/world/funds/quickPayBanks';

export const quickPay = serve(quickPayApi, {
  cards: signedIn((_, { world, user }) => world.quickPay.cardsOf(user.id)),
  setDefault: signedIn(({ bindId }, { world, user }) => world.quickPay.setDefault(user.id, bindId) ?? true),
  remove: signedIn(({ bindId }, { world, user }) => world.quickPay.remove(user.id, bindId) ?? true),
  banks: signedIn(() => ({ BankList: QUICK_PAY_BANKS })),

  applyToBind: signedIn(({ velThirdOrderId, bankCode, cardType }, { world, user }) => {
    const attempt = world.checkout.attemptOf(user, velThirdOrderId);
    if (attempt instanceof Refusal) return attempt;
    // Checked before the application, so an order that cannot be paid starts no binding.
    const obstacle = world.payments.obstacleTo(attempt.payOrder);
    if (obstacle) return obstacle;

    const bank = QUICK_PAY_BANKS.find(({ BankCode }) => BankCode === bankCode);
    // A card type other than Debit is judged by the credit status. An unknown bank leaves this
    // undefined and is refused below.
    const status = cardType === CardKind.Debit ? bank?.DebitStatus : bank?.CreditStatus;
    if (!bank || status !== 'Y') return refuse('该银行暂不支持此卡类型');
    const requestNo = world.quickPay.applyToBind(attempt, bank.BankName, cardType);
    return { requestNo, formData: bindingForm(requestNo) };
  }),

  bindResult: signedIn(({ ReqNo, VelThirdOrderId }, { world, user }) => {
    const binding = world.quickPay.binding(ReqNo);
    // Compares object identity, so attemptOf must return the very attempt that the binding was
    // made with. An unknown number or a refused attempt does not match and ends here too.
    if (binding?.attempt !== world.checkout.attemptOf(user, VelThirdOrderId)) return refuse('绑卡申请不存在');
    // BindId stays undefined until the binding has a card.
    return { JDBindCardStatus: world.quickPay.bindStatusOf(binding), BindId: binding.card?.Id };
  }),

  payResult: signedIn(({ VelThirdOrderId }, { world, user }) => {
    const attempt = world.checkout.attemptOf(user, VelThirdOrderId);
    return attempt instanceof Refusal ? attempt : { PayStatus: world.quickPay.statusOf(attempt) };
  }),
});
