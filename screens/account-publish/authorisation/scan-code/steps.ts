import { AuthorizeStatus } from '#/core/api/goods/thirdScreenshot';
import type { StatusAnswer } from '#/screens/account-publish/authorisation/askStatus';

const SECOND = 1000;
const CODE_LIFE_MS = 100 * SECOND;

export interface ScanCode {
  /** Missing until the service has sent it. */
  id?: string;
  phase: 'waiting' | 'shown' | 'expired';
  /** The text in the QR code. */
  text?: string;
  /** For how long the code has been on screen, in ms. */
  age: number;
  /** When `age` was last updated. */
  countedTo: number;
}

export interface Ending {
  message: string;
  /** Missing if the service refused to tell the status. */
  isAuthorized?: boolean;
}

export const newScan: ScanCode = { phase: 'waiting', age: 0, countedTo: 0 };

/** Adds the time since the last tick to the code's age: a second, or more if the phone has slept. */
export function aged(scan: ScanCode, now: number): ScanCode {
  const passed = scan.phase === 'shown' ? Math.max(now - scan.countedTo, SECOND) : 0;
  return { ...scan, age: scan.age + passed, countedTo: now };
}

/** Call after a renewal. The next answer brings the new code. */
export const renewed = (scan: ScanCode): ScanCode => ({ ...scan, age: 0 });

/** The next state, or the ending, after the service's answer. */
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
