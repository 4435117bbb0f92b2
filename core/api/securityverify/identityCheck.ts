import type { SendWay } from '#/core/api/thirdbind/boundCode';

/** Proves who the user is before a password changes. An e-mail code also needs the holder's identity. */
export interface IdentityCheck {
  VerifyCode: string;
  VerifyWay: SendWay;
  RealName?: string;
  IdCardNo?: string;
}

/** A wrong proof is no refusal: `VerifyResult` is false, and `Msg` says why. */
export type IdentityVerdict = { VerifyResult?: boolean; Msg?: string; Token?: string } | null;
