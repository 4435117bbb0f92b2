import { VerifyWay } from '#/core/api/securityverify/configuration';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import type { CardVerifyWay } from '#/core/navigation/params/pay';
import { isFilled } from '#/core/validation/emptiness';
import { hasLength, isInteger } from '#/core/validation/texts';

const CODE_LENGTH = 6;

export interface IdentityWay {
  key: CardVerifyWay;
  name: string;
  way: VerifyWay;
  /** Where the code is sent. The pay password needs none. */
  sendWay?: SendWay;
}

/** In the order in which they are offered. */
export const IDENTITY_WAYS: Record<CardVerifyWay, IdentityWay> = {
  ByPayPwd: { key: 'ByPayPwd', name: '支付密码', way: VerifyWay.PayPassword },
  ByPhone: { key: 'ByPhone', name: '手机验证码', way: VerifyWay.Phone, sendWay: SendWay.Phone },
  ByEmail: { key: 'ByEmail', name: '邮箱验证码', way: VerifyWay.Email, sendWay: SendWay.Email },
};

export const isReady = ({ sendWay }: IdentityWay, text: string) =>
  isFilled(text) && (!sendWay || text.length === CODE_LENGTH);

/** What is wrong with the text's format, or `undefined`. */
export function formatComplaint({ name, sendWay }: IdentityWay, text: string) {
  if (sendWay) return isInteger(text, CODE_LENGTH, CODE_LENGTH) ? undefined : `${name}格式错误`;
  return hasLength(text, 6, 20) ? undefined : '支付密码格式不正确';
}
