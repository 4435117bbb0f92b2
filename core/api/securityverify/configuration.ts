import { get, service } from '#/core/api/service';

/** How users verify their identity. */
export enum VerifyWay {
  None = 0,
  Phone = 1,
  PayPassword = 2,
  WeChat = 4,
  Email = 8,
}

/** The `Purpose` of the code for `setDefault`. */
export const DEFAULT_WAY_PURPOSE = '第三方绑定_交易平台_全部_设置默认安全验证方式';

interface DefaultConfiguration {
  DefaultWay?: VerifyWay;
}

export const verifyConfigurationApi = service('securityverify', {
  getDefault: get<undefined, DefaultConfiguration>('/Api/Configuration/UserCenter/GetDefaultConfiguration'),
  /** Changing from the phone to the pay password needs a code that was sent to the phone. */
  setDefault: get<{ DefaultWay: VerifyWay; verifyCode?: string }>(
    '/Api/Configuration/UserCenter/SetDefaultConfiguration',
  ),
});
