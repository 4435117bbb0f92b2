/*
 * Lets the desk choose where a captcha is asked for and of which kind, and read the newest image
 * code. Both acts work on state in the world, so a change holds for the requests that follow.
 */
import { SLIDER_CAPTCHA } from '#/core/api/captcha';
import { act, choiceField, type Field } from '#/sandbox/acts/act';
import { refuse } from '#/sandbox/gateway/refusal';
import { IMAGE_CAPTCHA } from '#/sandbox/world/captchas';

const group = 'Logins';

/**
 * With `initial` given, a caller who sends nothing gets that value and not the first option.
 */
const needed = (label: string, initial: 'on' | 'off'): Field => ({
  label,
  initial,
  options: () => ['on', 'off'].map((value) => ({ value, label: value })),
});

export const captchaActs = [
  act({
    name: 'set-captchas',
    group,
    label: 'Set the captchas',
    fields: {
      login: needed('Before a password', 'off'),
      sms: needed('Before an SMS', 'on'),
      kind: choiceField('Kind before an SMS', ['slider', 'image code']),
      appeal: needed('Before an unblock appeal', 'on'),
    },
    // Callers may send any text: whatever isn't 'on' counts as off, and whatever isn't 'slider'
    // gives the image code.
    run({ login, sms, kind, appeal }, { captchas }) {
      Object.assign(captchas.needed, { login: login === 'on', sms: sms === 'on', appeal: appeal === 'on' });
      captchas.types.sms = kind === 'slider' ? SLIDER_CAPTCHA : IMAGE_CAPTCHA;
    },
  }),
  act({
    name: 'read-image-code',
    group,
    label: 'Read the newest image code',
    run: (_input, { imageCodes }) => imageCodes.latest() ?? refuse('None has been shown.'),
  }),
];
