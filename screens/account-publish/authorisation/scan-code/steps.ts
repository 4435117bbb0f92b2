import { AuthorizeStatus } from '#/core/api/goods/thirdScreenshot';
import type { StatusAnswer } from '#/screens/account-publish/authorisation/askStatus';

/** In ticks of the poll. */
const CODE_LIFE = 100;

export interface ScanCode {
  /** Missing until the service has named the authorisation. */
  id?: string;
  phase: 'waiting' | 'shown' | 'expired';
  /** What the code says. */
  text?: string;
  /** For how many ticks the code has been on screen. */
  age: number;
}

export interface Ending {
  message: string;
  /** Missing when there is no verdict. */
  isAuthorized?: boolean;
}

export const newScan: ScanCode = { phase: 'waiting', age: 0 };

export const aged = (scan: ScanCode): ScanCode =>
  scan.phase === 'shown' ? { ...scan, age: scan.age + 1 } : scan;

/** The next answer brings the new code. */
export const renewed = (scan: ScanCode): ScanCode => ({ ...scan, age: 0 });

/** What the service's answer makes of the authorisation. */
export function answered(scan: ScanCode, { status, message }: StatusAnswer): ScanCode | Ending {
  switch (status) {
    case undefined:
      return { message };
    case AuthorizeStatus.Preparing:
      return { ...scan, phase: 'waiting' };
    case AuthorizeStatus.CodeReady:
      return { ...scan, phase: scan.age < CODE_LIFE ? 'shown' : 'expired', text: message };
    case AuthorizeStatus.Authorized:
      return { message: '授权成功', isAuthorized: true };
    case AuthorizeStatus.Cancelled:
      return { message: '取消授权', isAuthorized: false };
    case AuthorizeStatus.Failed:
    case AuthorizeStatus.Refused:
      return { message, isAuthorized: false };
    default:
      return scan;
  }
}
