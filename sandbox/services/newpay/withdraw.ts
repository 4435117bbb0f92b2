/*
 * Shows a signed-in user's withdrawable balance and pays part of it out to a linked card. `add`
 * finds the card, works out the fee from that card's terms, has the user's proof checked, moves
 * the money and lowers the free quota last. Both handlers read the same funds record.
 */
import { WITHDRAW_PURPOSE, withdrawApi } from '#/core/api/newpay/withdraw';
import { USABLE_CARD_STATE, type WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { product, sum } from '#/sandbox/world/money';

function feeOn(charged: number, { WithdrawRate, MinMoney, MaxMoney }: WithdrawCard) {
  if (charged <= 0 || WithdrawRate === 0) return 0;
  return Math.max(MinMoney, Math.min(MaxMoney, product(charged, WithdrawRate)));
}

/** Codes go only to the phone. With any other default way, the user enters the pay password. */
const proofOf = (way: unknown) => (Number(way) === VerifyWay.Phone ? VerifyWay.Phone : VerifyWay.PayPassword);

export const withdraw = serve(withdrawApi, {
  info: signedIn((_, { world, user }) => {
    const { balance, freeQuota } = world.funds.of(user.id);
    return { CanDrawMoney: balance, FreeWithdraw: freeQuota };
  }),

  add: signedIn(({ userBankCardId, money, verifyCode = '', verifyWay }, { world, user }) => {
    const card = world.withdrawCards.find(user, userBankCardId);
    if (!card) return refuse('银行卡不存在');
    if (card.CardState !== USABLE_CARD_STATE) return refuse('该银行卡正在审核中，暂不可用');

    const wallet = world.funds.of(user.id);
    const amount = toNumber(money);
    // Only the part above the free quota is charged. With 500 asked, a quota of 200, a rate of
    // 0.01 and limits of 1 and 25, the fee is 300 × 0.01 = 3. An amount within the quota costs
    // nothing.
    const fee = feeOn(sum(amount, -wallet.freeQuota), card);
    if (amount < 1 || amount <= fee) return refuse('提现金额过低');

    // The `??` chain stops at the first refusal, so the balance is not touched until the proof has
    // passed.
    const refusal =
      world.verification.check(user, proofOf(verifyWay), WITHDRAW_PURPOSE, verifyCode) ??
      world.funds.move(user.id, 'balance', -amount, { type: '提现', state: '处理中' });
    if (refusal) return refusal;

    // Comes after the refusal check, so a refused withdrawal uses up no quota.
    wallet.freeQuota = Math.max(0, sum(wallet.freeQuota, -amount));
    return {
      WithdrawMoney: amount,
      ServeFee: fee,
      PracticalMoney: sum(amount, -fee),
      AccountDate: world.clock.ahead(card.ArriveMaxTime ?? 0, 'minute'),
      SystemCard: card.BankName,
    };
  }),
});
