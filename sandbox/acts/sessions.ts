/*
 * Cuts an account's login short at three depths, so that the app's recovery can be tried: child
 * tokens alone, the main tokens, or all sessions at once. Each act resolves the account name and
 * leaves the work to `sessions`.
 */
import { accountField, act } from '#/sandbox/acts/act';

const group = 'Sessions';
const fields = { account: accountField() };

export const sessionActs = [
  act({
    name: 'expire-child-tokens',
    group,
    label: 'Expire child tokens',
    fields,
    run: ({ account }, { users, sessions }) => sessions.expireChildTokens(users.named(account)),
  }),
  act({
    name: 'expire-main-token',
    group,
    label: 'Expire main and child tokens',
    fields,
    run: ({ account }, { users, sessions }) => sessions.expireMainTokens(users.named(account)),
  }),
  act({
    name: 'revoke-session',
    group,
    label: 'End the session',
    fields,
    run: ({ account }, { users, sessions }) => sessions.closeAll(users.named(account)),
  }),
];
