import { get, service } from '#/core/api/service';

/** What a face check can stand before. */
export enum FaceGuarded {
  PayPassword = 1,
  Phone = 2,
}

interface Query {
  clientType: string;
  clientId: string;
  operationType: FaceGuarded;
}

export const faceNeedApi = service('securityverify', {
  /** `Token` names the answer; it goes along with a face check, also with one that the user has chosen. */
  ask: get<Query, { IsNeedCert?: boolean; Token?: string } | null>(
    '/Api/VerifyWay/UserCenter/IsUserNeedFaceCert',
  ),
});
