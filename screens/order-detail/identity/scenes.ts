import { CERTIFICATE_PURPOSE } from '#/core/api/order/certificate';
import { EXTRACTION_PURPOSE } from '#/core/api/order/gameAccount';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { VerifyScene } from '#/core/api/securityverify/verifyWays';

/** The points in which the screens that re-check a buyer's identity differ. */
export interface IdentityScene {
  appId: VerifyScene;
  Purpose: string;
  /** The way to verify until the user's default one has loaded, or if that fails. */
  startingWay?: VerifyWay;
  sendText: string;
  /** If a code is requested too soon, the countdown shows what is left of the wait. */
  resumesWait?: boolean;
  /** Limits the entry to the length of a code or a pay password. Shows the number pad for a code. */
  limitsEntry?: boolean;
  minLength: number;
}

export const EXTRACTION: IdentityScene = {
  appId: VerifyScene.ExtractAccount,
  Purpose: EXTRACTION_PURPOSE,
  sendText: '获取验证码',
  minLength: 4,
};

export const CERTIFICATE: IdentityScene = {
  appId: VerifyScene.TradeCertificate,
  Purpose: CERTIFICATE_PURPOSE,
  startingWay: VerifyWay.PayPassword,
  sendText: '发送验证码',
  resumesWait: true,
  limitsEntry: true,
  minLength: 1,
};
