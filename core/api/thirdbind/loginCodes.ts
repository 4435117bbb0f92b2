import type { BoundWay } from '#/core/api/login/codes';
import { get, service } from '#/core/api/service';
import type { SendWay } from '#/core/api/thirdbind/boundCode';

/** Codes to the bindings of an account that is not logged in, and is named by a handle of the login service. */
export const loginCodesApi = service('thirdbind', {
  forSecondStep: get<{ Purpose: string; EncryptCode: string; SendWay: SendWay }>(
    '/Api/Verify/SendVerfiyCodeByEncryptCode',
  ),
  forRecovery: get<{ Purpose: string; FindPwdWayCode: string; Way: BoundWay }>(
    '/Api/Verify/SendVerfiyCodeByFindPwd',
  ),
});
