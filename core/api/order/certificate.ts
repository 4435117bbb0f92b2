import type { VerifyWay } from '#/core/api/securityverify/configuration';
import { get, service } from '#/core/api/service';

/** The `Purpose` of the verification code that unlocks a trade certificate. */
export const CERTIFICATE_PURPOSE = '订单_交易平台_全部_交易证明';

/** Both take `?orderId=` and return the picture itself, but only for the order service's child token. */
export const CERTIFICATE_PATHS = {
  app: '/Api/Order/NewDownloadCercificateImg',
  webPage: '/Api/Order/UserCenter/NewDownloadCercificateImg',
};

export const certificateApi = service('order', {
  isApplied: get<{ OrderId: string }, boolean | null>('/Api/Order/IsApply'),
  apply: get<{ verifyWay: VerifyWay; orderId: string; verifyCode: string; Purpose: string }, boolean | null>(
    '/Api/Order/UserCenter/DownloadCercificateImgAuthentication',
  ),
});
