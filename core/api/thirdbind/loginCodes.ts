import type { BoundWay } from '#/core/api/login/codes';
import { get, service } from '#/core/api/service';
import type { SendWay } from '#/core/api/thirdbind/boundCode';

/**
 * Sends codes to the bound phone or e-mail of an account that is not logged in. A handle from the login service
 * identifies the account.
 */
export const loginCodesApi = service('thirdbind', {
  forSecondStep: get<{ Purpose: string; EncryptCode: string; SendWay: SendWay }>(
    '/Api/Verify/SendVerfiyCodeByEncryptCode',
  ),
  forRecovery: get<{ Purpose: string; FindPwdWayCode: string; Way: BoundWay }>(
    '/Api/Verify/SendVerfiyCodeByFindPwd',
  ),
});
