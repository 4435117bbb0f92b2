import { get, service } from '#/core/api/service';

/** How users prove that it is they who act. */
export enum VerifyWay {
  None = 0,
  Phone = 1,
  PayPassword = 2,
  WeChat = 4,
  Email = 8,
}

/** What the code of `setDefault` is sent for. */
export const DEFAULT_WAY_PURPOSE = '第三方绑定_交易平台_全部_设置默认安全验证方式';

interface DefaultConfiguration {
  DefaultWay?: VerifyWay;
}

export const verifyConfigurationApi = service('securityverify', {
  getDefault: get<undefined, DefaultConfiguration>('/Api/Configuration/UserCenter/GetDefaultConfiguration'),
  /** The pay password takes the place of the phone only with a code sent to it. */
  setDefault: get<{ DefaultWay: VerifyWay; verifyCode?: string }>(
    '/Api/Configuration/UserCenter/SetDefaultConfiguration',
  ),
});
