import { listCaptchaApi } from '#/core/api/goods/listCaptcha';
import { refuse, serve } from '#/sandbox/gateway/handlers';

/** The list never locks by itself here: an override with code 7001 leads to these. */
export const listCaptcha = serve(listCaptchaApi, {
  config: () => ({ AppId: '190000001', AidEncrypted: 'sandbox-aid' }),
  clear: ({ Ticket, Randstr }) => (Ticket && Randstr ? true : refuse('验证失败，请重试')),
});
