/*
 * Sets a purse of an account to a given amount by booking the difference as a movement.
 */
import { accountField, act } from '#/sandbox/acts/act';
import { toNumber } from '#/sandbox/gateway/params';
import { sum } from '#/sandbox/world/money';

const PURSES = ['diamonds', 'balance'];

export const fundActs = [
  act({
    name: 'set-funds',
    group: 'Money',
    label: 'Set the funds',
    fields: {
      account: accountField(),
      purse: { label: 'Purse', options: () => PURSES.map((value) => ({ value, label: value })) },
      amount: { label: 'Yuan', initial: '30' },
    },
    run(input, { users, funds }) {
      const { id } = users.named(input.account);
      // Any value other than "balance" means the diamonds.
      const purse = input.purse === 'balance' ? 'balance' : 'diamonds';
      // With 12 in the purse, a target of 30 moves 18; with 50 in it, -20.
      return funds.move(id, purse, sum(toNumber(input.amount), -funds.of(id)[purse]), { type: '系统调整' });
    },
  }),
];
