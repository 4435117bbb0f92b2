/*
 * Lets the desk freeze an account's buying, until seven days ahead on the sandbox's own clock.
 */
import { accountField, act } from '#/sandbox/acts/act';

export const buyerActs = [
  act({
    name: 'freeze-buying',
    group: 'Goods',
    label: 'Freeze buying for a week',
    fields: { account: accountField() },
    run({ account }, { users, clock }) {
      users.named(account).frozen.buying = { reason: '账户存在交易风险', until: clock.ahead(7, 'day') };
    },
  }),
];
