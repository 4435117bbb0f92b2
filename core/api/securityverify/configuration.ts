import { get, service } from '#/core/api/service';

/** How users prove that it is they who act. */
export enum VerifyWay {
  None = 0,
  Phone = 1,
  PayPassword = 2,
  WeChat = 4,
  Email = 8,
}

export const verifyConfigurationApi = service('securityverify', {
  getDefault: get<undefined, { DefaultWay?: VerifyWay }>(
    '/Api/Configuration/UserCenter/GetDefaultConfiguration',
  ),
});
