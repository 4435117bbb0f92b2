/*
 * Supplies the captcha settings and lifts the goods list lock.
 */
import { listCaptchaApi } from '#/core/api/goods/listCaptcha';
import { refuse, serve } from '#/sandbox/gateway/handlers';

export const listCaptcha = serve(listCaptchaApi, {
  config: () => ({ AppId: '190000001', AidEncrypted: 'sandbox-aid' }),
  // A missing ticket or random string stops before `release`, leaving the lock as it was.
  clear: ({ Ticket, Randstr, guid }, { world }) =>
    Ticket && Randstr && world.listLock.release(guid) ? true : refuse('验证失败，请重试'),
});
