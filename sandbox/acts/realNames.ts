/*
 * Settles a real-name check as the platform would, either approving it or refusing it with a
 * reason, with the account named "waiting" as the preset.
 */
import { accountField, act } from '#/sandbox/acts/act';

const group = 'Real names';
/**
 * Shared by both acts; the refusal spreads it and adds its reason.
 */
const fields = { account: accountField('waiting') };

export const realNameActs = [
  act({
    name: 'approve-real-name',
    group,
    label: 'The platform approves it',
    fields,
    run: ({ account }, { users, realNames }) => realNames.approve(users.named(account)),
  }),
  act({
    name: 'refuse-real-name',
    group,
    label: 'The platform refuses it',
    fields: { ...fields, reason: { label: 'Reason', initial: '证件照片不清晰，请重新上传。' } },
    run: ({ account, reason }, { users, realNames }) => realNames.refuse(users.named(account), reason),
  }),
];
