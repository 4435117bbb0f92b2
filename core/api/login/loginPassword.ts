import type { IdentityCheck, IdentityVerdict } from '#/core/api/securityverify/identityCheck';
import { get, service } from '#/core/api/service';

export const LOGIN_PASSWORD_PURPOSES = {
  Set: '登录_交易平台_全部_设置登录密码',
  Change: '登录_交易平台_全部_修改登录密码',
};

/** `proveFor…` returns the token with which a password is set. */
export const loginPasswordApi = service('login', {
  /** If a password is set, the answer can also be a refusal whose data is true. */
  isSet: get<undefined, boolean | null>('/Api/Login/UserCenter/IsSetPassWord'),
  proveForFirst: get<IdentityCheck, IdentityVerdict>('/Api/Login/UserCenter/SetPasswordAuthentication'),
  proveForNew: get<IdentityCheck, IdentityVerdict>('/Api/Login/UserCenter/CheckPasswordAuthentication'),
  setFirst: get<{ Token?: string; Password: string }>('/Api/Login/UserCenter/SetPassword'),
  setNew: get<{ Token?: string; NewPassword: string }>('/Api/Login/UserCenter/EditPassword'),
});
