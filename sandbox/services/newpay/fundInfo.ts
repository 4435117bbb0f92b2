/*
 * Reports a user's funds: the totals, the ledger and the frozen sums. Balance and diamonds share
 * one ledger, in which the purse of an entry tells them apart.
 */
import { FundClass, fundInfoApi } from '#/core/api/newpay/fundInfo';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { ledgerPage, pageOf } from '#/sandbox/gateway/paging';
import { sum } from '#/sandbox/world/money';

export const fundInfo = serve(fundInfoApi, {
  base: signedIn((_, { world: { funds }, user }) => {
    const { balance, diamonds } = funds.of(user.id);
    const frozen = funds.frozenTotal(user.id);
    // Diamonds count one to one in the total: a balance of 100, 20 diamonds and 5 frozen make 125,
    // of which 100 is usable.
    return {
      TotalMoney: sum(balance, diamonds, frozen),
      CanUseMoney: balance,
      Diamond: diamonds,
      FreezeMoney: frozen,
    };
  }),

  ledger: signedIn((query, { world, user }) => {
    // A missing or different class falls back to the balance.
    const asked = Number(query.Classify) === FundClass.Diamonds ? 'diamonds' : 'balance';
    const entries = world.funds.of(user.id).ledger.filter(({ purse }) => purse === asked);
    // The change loses its sign, so -30 shows as 30; the sums before and after still tell the
    // direction.
    return ledgerPage(entries, query.InOut, query, (entry) => ({
      ChangeMoney: Math.abs(entry.amount),
      LastMoney: entry.before,
      CurrentMoney: entry.after,
      Type: entry.type,
      State: entry.state,
      CreateDate: entry.at,
      Remark: entry.remark,
    }));
  }),

  frozen: signedIn((query, { world, user }) =>
    pageOf(world.funds.of(user.id).frozen, query, ({ amount, type, remark, at }) => ({
      Price: amount,
      LType: type,
      Remark: remark,
      CreateDate: at,
    })),
  ),
});
