import { type CaptchaConfig, type CaptchaResult, SLIDER_CAPTCHA } from '#/core/api/captcha';
import type { Ids } from '#/sandbox/world/ids';

/** What a captcha can guard: a password login or recovery ('login'), sending a code ('sms'), or an unblock appeal. */
type Guard = 'login' | 'sms' | 'appeal';

export const IMAGE_CAPTCHA = 2;

export function createCaptchas(ids: Ids) {
  const needed: Record<Guard, boolean> = { login: false, sms: true, appeal: true };
  const types: Record<Guard, number> = { login: SLIDER_CAPTCHA, sms: SLIDER_CAPTCHA, appeal: SLIDER_CAPTCHA };
  const tickets = new Map<string, { randstr: string; spent: boolean }>();

  return {
    needed,
    types,

    config: (guard: Guard): CaptchaConfig => ({
      IsNeedGraphicVerifyCode: needed[guard],
      Type: types[guard],
      TCaptchaConfigAppId: '190000001',
      TCaptchaConfigAidEncrypted: `sandbox+${guard}/aid==`,
    }),

    /** Returns the ticket for a solved puzzle. */
    issue(): CaptchaResult {
      const result = { ticket: `t-${ids.hex('ticket')}`, randstr: `@${ids.hex('randstr').slice(0, 3)}` };
      tickets.set(result.ticket, { randstr: result.randstr, spent: false });
      return result;
    },

    /** Whether a request may pass. A ticket is valid once, and again only if the same request is repeated. */
    admit(guard: Guard, { ticket = '', randstr }: Partial<CaptchaResult>, isRepeat = false) {
      if (!needed[guard]) return true;
      const issued = tickets.get(ticket);
      if (!issued || issued.randstr !== randstr || (issued.spent && !isRepeat)) return false;
      issued.spent = true;
      return true;
    },
  };
}

export const CAPTCHA_REFUSED = '安全验证未通过，请重试';
