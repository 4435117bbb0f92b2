import { AuthorizeStatus } from '#/core/api/goods/thirdScreenshot';
import type { StatusAnswer } from '#/screens/account-publish/authorisation/askStatus';

const SECOND = 1000;
const CODE_LIFE_MS = 100 * SECOND;

export interface ScanCode {
  /** Missing until the service has named the authorisation. */
  id?: string;
  phase: 'waiting' | 'shown' | 'expired';
  /** What the code says. */
  text?: string;
  /** For how long the code has been on screen, in ms. */
  age: number;
  /** The time up to which that counts. */
  countedTo: number;
}

export interface Ending {
  message: string;
  /** Missing when there is no verdict. */
  isAuthorized?: boolean;
}

export const newScan: ScanCode = { phase: 'waiting', age: 0, countedTo: 0 };

/** At least a second has passed, and more if the phone has slept: that stops the timers, but not the code's time. */
export function aged(scan: ScanCode, now: number): ScanCode {
  const passed = scan.phase === 'shown' ? Math.max(now - scan.countedTo, SECOND) : 0;
  return { ...scan, age: scan.age + passed, countedTo: now };
}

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
      return { ...scan, phase: scan.age < CODE_LIFE_MS ? 'shown' : 'expired', text: message };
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
