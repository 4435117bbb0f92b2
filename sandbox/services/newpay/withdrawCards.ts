/*
 * Keeps the list of bank cards and Alipay accounts that a user can withdraw to. Adding one takes
 * two calls: `authenticate` checks the user and issues a token, then `addBank` or `addAlipay`
 * hands that token to `addCard`. Both ways of adding share `addCard` and differ only in the
 * details they pass.
 */
import {
  ADD_CARD_PURPOSE,
  ADD_CARD_TOKEN_EXPIRED,
  ALIPAY_CARD_TYPE,
  type WithdrawCard,
  withdrawCardsApi,
} from '#/core/api/newpay/withdrawCards';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import type { User } from '#/sandbox/world/users';
import { WITHDRAW_BANKS } from '#/sandbox/world/withdrawCards';
import type { World } from '#/sandbox/world/world';

function addCard(
  { withdrawCards: cards }: World,
  user: User,
  { token, bankId }: { token?: string; bankId?: string },
  details: Pick<WithdrawCard, 'CardNumber'> & Partial<WithdrawCard>,
) {
  // The token is checked before the bank and the number, so an expired one is reported with its
  // own code whatever else is wrong.
  if (!cards.holdsToken(user, token)) return refuse('令牌已失效', ADD_CARD_TOKEN_EXPIRED);
  const bank = WITHDRAW_BANKS.find(({ Id }) => Id === bankId);
  if (!bank) return refuse('暂不支持该银行');
  // Compares numbers in their stored form. A bank account is masked before it gets here:
  // 6222021234567890 arrives as 6222********7890, while an Alipay account arrives whole.
  if (cards.of(user).some(({ CardNumber }) => CardNumber === details.CardNumber)) {
    return refuse('该账号已添加，请勿重复添加');
  }
  const { Name, ArriveMinTime, ArriveMaxTime } = bank;
  // `details` is spread last, so its fields win over those taken from the bank.
  cards.add(user, { BankName: Name, ArriveMinTime, ArriveMaxTime, ...details });
  cards.keepDefault(user);
  return true;
}

export const withdrawCards = serve(withdrawCardsApi, {
  list: signedIn((_, { world, user }) => world.withdrawCards.of(user)),
  banks: signedIn(() => WITHDRAW_BANKS),

  setDefault: signedIn(({ id }, { world: { withdrawCards: cards }, user }) => {
    const card = cards.find(user, id);
    if (!card) return refuse('银行卡不存在');
    cards.setDefault(user, card);
    return true;
  }),

  remove: signedIn(({ id }, { world: { withdrawCards: cards }, user }) => {
    const card = cards.find(user, id);
    if (!card) return refuse('银行卡不存在');
    cards.remove(user, card);
    // Must follow the removal, so that the default is settled among the cards that are left.
    cards.keepDefault(user);
    return true;
  }),

  authenticate: signedIn(({ VerifyCode = '', VerifyWay }, { world, user }) =>
    world.verification.check(user, Number(VerifyWay), ADD_CARD_PURPOSE, VerifyCode)
      ? { VerifyResult: false }
      : { VerifyResult: true, Token: world.withdrawCards.issueToken(user) },
  ),

  addBank: signedIn(({ account = '', ...query }, { world, user }) =>
    addCard(world, user, query, { CardNumber: `${account.slice(0, 4)}********${account.slice(-4)}` }),
  ),

  addAlipay: signedIn(({ account = '', ...query }, { world, user }) =>
    addCard(world, user, query, { CardNumber: account, Type: ALIPAY_CARD_TYPE }),
  ),
});
