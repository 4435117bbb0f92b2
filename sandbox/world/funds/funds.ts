import { refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import { sum } from '#/sandbox/world/money';

/** The balance comes from sales and can be withdrawn. Diamonds pay for purchases, one for each yuan. */
export type Purse = 'balance' | 'diamonds';

export interface LedgerEntry {
  purse: Purse;
  /** Below 0 for an expense. */
  amount: number;
  before: number;
  after: number;
  type: string;
  state: '成功' | '处理中' | '失败';
  remark: string;
  at: string;
}

export interface Wallet {
  /** The money that can be used, without what is frozen. */
  balance: number;
  diamonds: number;
  /** What can still be withdrawn without a fee. */
  freeQuota: number;
  frozen: { amount: number; type: string; remark: string; at: string }[];
  /** Newest first. */
  ledger: LedgerEntry[];
}

type Reason = Pick<LedgerEntry, 'type'> & Partial<Pick<LedgerEntry, 'remark' | 'state' | 'at'>>;

const FREE_QUOTA = 100;

export function createFunds(clock: Clock) {
  const wallets = new Map<string, Wallet>();

  function of(userId: string): Wallet {
    const wallet = wallets.get(userId) ?? {
      balance: 0,
      diamonds: 0,
      freeQuota: FREE_QUOTA,
      frozen: [],
      ledger: [],
    };
    wallets.set(userId, wallet);
    return wallet;
  }

  /** All money moves through this. It writes the ledger and never overdraws. A failure is only recorded. */
  function move(userId: string, purse: Purse, amount: number, reason: Reason) {
    const wallet = of(userId);
    const before = wallet[purse];
    const after = reason.state === '失败' ? before : sum(before, amount);
    if (after < 0) return refuse(purse === 'balance' ? '账户余额不足' : '钻石余额不足');
    wallet[purse] = after;
    wallet.ledger.unshift({
      purse,
      amount,
      before,
      after,
      state: '成功',
      remark: '',
      at: clock.stamp(),
      ...reason,
    });
    return undefined;
  }

  return {
    of,
    move,
    frozenTotal: (userId: string) => sum(...of(userId).frozen.map(({ amount }) => amount)),

    /** Sets part of the balance aside. */
    freeze(userId: string, amount: number, { type, remark = '', at = clock.stamp() }: Reason) {
      const refusal = move(userId, 'balance', -amount, { type, remark, at });
      if (!refusal) of(userId).frozen.unshift({ amount, type, remark, at });
      return refusal;
    },
  };
}

export type Funds = ReturnType<typeof createFunds>;
