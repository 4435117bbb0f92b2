/*
 * Makes an account's step proofs expire at once, without waiting for the clock.
 */
import { accountField, act } from '#/sandbox/acts/act';

export const stepProofActs = [
  act({
    name: 'expire-step-proofs',
    group: 'Sessions',
    label: 'Expire the proofs of who the user is',
    fields: { account: accountField() },
    run: ({ account }, { users, stepProofs }) => stepProofs.expire(users.named(account)),
  }),
];
