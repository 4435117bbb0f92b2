import { act, type Field } from '#/sandbox/acts/act';

const needed = (label: string, initial: 'on' | 'off'): Field => ({
  label,
  initial,
  options: () => ['on', 'off'].map((value) => ({ value, label: value })),
});

export const captchaActs = [
  act({
    name: 'set-captchas',
    group: 'Logins',
    label: 'Set the captchas',
    fields: { login: needed('Before a password', 'off'), sms: needed('Before an SMS', 'on') },
    run({ login, sms }, { captchas }) {
      Object.assign(captchas.needed, { login: login === 'on', sms: sms === 'on' });
    },
  }),
];
