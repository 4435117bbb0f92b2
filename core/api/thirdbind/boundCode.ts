import type { VerifyWay } from '#/core/api/securityverify/configuration';
import { get, service } from '#/core/api/service';

/** Where a verification code goes. */
export enum SendWay {
  Phone = 1,
  Email = 8,
}

/** The refusal of a code that is requested too soon. Its data's `ResidueTime` is the seconds left to wait. */
export const SENT_TOO_SOON = 5;

export const boundCodeApi = service('thirdbind', {
  /** `Purpose` is an area, "_交易平台_全部_" and an operation. A code is valid only for its purpose. */
  send: get<{ Purpose: string; SendWay: SendWay | VerifyWay }>('/Api/Verify/SendVerfiyCodeToBindingId'),
});
