/*
 * Acts on the live connections of one account, to try out how the app copes with lost lines and
 * incoming messages. Dropping, silencing and the notice pick connections by hub and user id, so
 * the account name is resolved first. The push act needs no hub, since it goes through `push`.
 * Each act answers with the number of connections concerned.
 */
import { accountField, act, type Field } from '#/sandbox/acts/act';

const group = 'Live connections';
const account = accountField();
const hub: Field = {
  label: 'Hub',
  options: ({ connections }) => connections.hubs().map((name) => ({ value: name, label: name })),
};

export const connectionActs = [
  act({
    name: 'drop-connection',
    group,
    label: 'Drop the connection',
    fields: { account, hub },
    run(input, { users, connections }) {
      const open = connections.of(input.hub, users.named(input.account).id);
      // Without an open connection the loop does nothing and the act reports 0 instead of
      // refusing.
      for (const connection of open) connection.drop();
      return `Connections dropped: ${open.length}.`;
    },
  }),
  act({
    name: 'silence-connection',
    group,
    label: 'Let the line die silently',
    fields: { account, hub },
    run(input, { users, connections }) {
      const open = connections.of(input.hub, users.named(input.account).id);
      for (const connection of open) connection.silence();
      return `Connections silenced: ${open.length}.`;
    },
  }),
  act({
    name: 'connect-result',
    group,
    label: 'Send a notice',
    fields: { account, hub, message: { label: 'Text', initial: '您的账号已在其他设备登录' } },
    run(input, { users, connections }) {
      const notice = { arguments: [{ Msg: input.message }] };
      const reached = connections.send(input.hub, users.named(input.account).id, 'connectresult', notice);
      return `Connections reached: ${reached}.`;
    },
  }),
  act({
    name: 'push',
    group,
    label: 'Push a message',
    fields: {
      account,
      type: { label: 'Type', initial: '11' },
      content: { label: 'Content', initial: '{"goodNum":"","Content":"您好，请问有什么可以帮您？"}' },
    },
    run(input, { users, push }) {
      // The content must be valid JSON: `JSON.parse` throws on anything else, before a message is
      // sent. The type is typed in as text, so "11" becomes 11.
      const reached = push.send(users.named(input.account).id, Number(input.type), JSON.parse(input.content));
      return `Connections reached: ${reached}.`;
    },
  }),
];
