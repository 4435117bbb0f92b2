/*
 * Sets a first pay password or replaces an existing one, each in two steps: an identity check
 * yields a token, then the matching set request sends it along with the new password.
 */
import type { IdentityCheck, IdentityVerdict } from '#/core/api/securityverify/identityCheck';
import { get, service } from '#/core/api/service';
import type { FaceProof } from '#/core/api/thirdbind/bindingSteps';

/**
 * `Set` goes with a first password, `Change` with a replacement.
 */
export const PAY_PASSWORD_PURPOSES = {
  Set: '支付_交易平台_全部_设置支付密码',
  Change: '支付_交易平台_全部_修改支付密码',
};

interface NewPayPassword extends FaceProof {
  Token?: string;
  NewPayPassword: string;
  ClientType: string;
  ClientId: string;
}

/** `proveFor…` returns the token with which a password is set. */
export const payPasswordApi = service('newpay', {
  proveForFirst: get<IdentityCheck, IdentityVerdict>('/Api/PayInfo/UserCenter/SetPayPasswordAuthentication'),
  proveForNew: get<IdentityCheck, IdentityVerdict>('/Api/PayInfo/UserCenter/CheckPayPasswordAuthentication'),
  setFirst: get<NewPayPassword>('/Api/PayInfo/UserCenter/AddPayPassword'),
  setNew: get<NewPayPassword>('/Api/PayInfo/UserCenter/EditPayPassword'),
});
