/*
 * Lets the desk settle an account's appeal. The refusal is trimmed, so one of mere spaces counts
 * as blank.
 */
import { accountField, act } from '#/sandbox/acts/act';

export const appealActs = [
  act({
    name: 'settle-appeal',
    group: 'Appeals',
    label: 'Decide the newest appeal',
    fields: {
      account: accountField(),
      refusal: { label: 'Why it is refused (blank grants it)' },
    },
    run: ({ account, refusal }, { appeals, users }) => appeals.settle(users.named(account), refusal.trim()),
  }),
];
