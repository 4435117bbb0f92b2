/*
 * Fills the demo wallets with a plausible past that ends at fixed holdings. Everything goes
 * through `funds.move` and `funds.freeze`, so the ledger's running totals add up. The ledger puts
 * each new entry on top without sorting, so the entries of a purse must be made from oldest to
 * newest.
 */
import { diceFor } from '#/sandbox/art/dice';
import type { Clock } from '#/sandbox/world/clock';
import type { Funds, Purse } from '#/sandbox/world/funds/funds';
import { sum } from '#/sandbox/world/money';
import type { Users } from '#/sandbox/world/users';

/** What the demo accounts can spend. Everyone else starts with nothing. */
const WALLETS = [
  { handle: 'buyer', balance: 860.5, diamonds: 2000, history: 44 },
  { handle: 'seller', balance: 5280, diamonds: 30, history: 44 },
  { handle: 'merchant', balance: 36_800, diamonds: 20_000, history: 12 },
  { handle: 'trader', balance: 1200, diamonds: 3000, history: 0 },
  { handle: 'email-only', balance: 0.5, diamonds: 0, history: 0 },
];

const TYPES = {
  balance: { income: '出售商品', expense: '提现' },
  diamonds: { income: '兑换钻石', expense: '购买商品' },
};

/** Sales of the merchant whose proceeds are still held back. */
const HELD_SALES = 44;

export function seedFunds(funds: Funds, clock: Clock, users: Users) {
  const merchant = users.named('merchant').id;
  // Counts down so that the oldest sale comes first: sale 44 lies 40,828 minutes back, about 28
  // days, and sale 1 about 15.
  for (let sale = HELD_SALES; sale > 0; sale--) {
    const amount = diceFor(sale).between(4, 90) * 5;
    const at = clock.ago(15 * 1440 + sale * 437, 'minute');
    funds.move(merchant, 'balance', amount, { type: TYPES.balance.income, at });
    // Freezes exactly what the line above paid in, so the usable balance ends where it was and
    // only the frozen total grows.
    funds.freeze(merchant, amount, { type: '安全保障', remark: '货款延迟30天到账', at });
  }

  for (const { handle, history, ...holdings } of WALLETS) {
    const { id } = users.named(handle);
    const dice = diceFor(handle);

    for (const purse of ['balance', 'diamonds'] satisfies Purse[]) {
      const { income, expense } = TYPES[purse];
      const record = (amount: number, daysAgo: number) =>
        funds.move(id, purse, amount, {
          type: amount > 0 ? income : expense,
          at: clock.ago(daysAgo * 1440 + dice.between(0, 600), 'minute'),
        });

      // Each round writes an income and an expense, so `history` is the number of entries: 12
      // gives days 14 to 4 in six rounds, and 0 gives none.
      for (let day = history + 2; day > 2; day -= 2) {
        record(dice.between(8, 60) * 5, day);
        // Capped at what the purse holds, because `move` would refuse an overdraft and the refusal
        // would go unnoticed here.
        record(-Math.min(funds.of(id)[purse], dice.between(8, 80) * 5), day - 1);
      }
      if (purse === 'balance' && history > 0) {
        const remark = '收款账户信息有误，款项未扣除';
        funds.move(id, purse, -200, { type: expense, state: '失败', remark, at: clock.ago(60, 'hour') });
        // Guarantees that the 120 frozen next are there, even if the expenses above emptied the
        // purse.
        record(500, 2);
        funds.freeze(id, 120, { type: '安全保障', remark: '货款延迟7天到账', at: clock.ago(40, 'hour') });
      }
      if (purse === 'diamonds' && history > 0) {
        const remark = '支付超时，本次兑换已关闭';
        funds.move(id, purse, 100, { type: income, state: '失败', remark, at: clock.ago(50, 'hour') });
      }
      // One last entry, up or down, brings the purse to the holdings in `WALLETS`, whatever the
      // dice gave.
      const rest = sum(holdings[purse], -funds.of(id)[purse]);
      if (rest !== 0) record(rest, 1);
    }
  }
}
