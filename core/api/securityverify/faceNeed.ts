import { get, service } from '#/core/api/service';

/** What a face check can guard. */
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
  /**
   * `Token` identifies this answer. Send it with every face check, even one that the user has chosen. It can be missing
   * if no check is needed.
   */
  ask: get<Query, { IsNeedCert?: boolean; Token?: string } | null>(
    '/Api/VerifyWay/UserCenter/IsUserNeedFaceCert',
  ),
});
