import type { VerifyWay } from '#/core/api/securityverify/configuration';
import { get, service } from '#/core/api/service';
import type { SendWay } from '#/core/api/thirdbind/boundCode';

/** What the user is about to do. */
export enum VerifyScene {
  LoginPassword = 2,
  SetPayPassword = 3,
  ChangePayPassword = 4,
  SetPhone = 5,
  BindEmail = 7,
  ExtractAccount = 14,
  TradeCertificate = 20,
}

export interface VerifyWayRow {
  Way?: SendWay | VerifyWay;
  /** The bound phone number or e-mail address, masked. */
  Remark?: string;
}

export const verifyWaysApi = service('securityverify', {
  list: get<{ AppId: VerifyScene } | { appId: VerifyScene }, VerifyWayRow[] | null>(
    '/Api/VerifyWay/UserCenter/Get',
  ),
});
