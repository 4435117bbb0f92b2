import { ResultCode } from '#/core/api/envelope';
import { appEvents } from '#/core/events/appEvents';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { type Failure, isRefused, NO_ANSWER, type Refusal, type TransportFailure } from './outcome';

export const NO_NETWORK = '请检查您的网络是否已经连接';

const TOAST_DELAY_MS = 100;
const REAL_NAME_DELAY_MS = 1000;

/** The delay lets a caller that clears its toasts on failure do so first. */
export function toastSoon(message: string) {
  setTimeout(() => ToastUtil.showText(message), TOAST_DELAY_MS);
}

/**
 * Shows a failure of a quiet call as the layer would have: a refusal's message, and nothing for a missing
 * session or for a transport failure, of which the user has been told already.
 */
export function toastFailure(failure: Failure) {
  if (isRefused(failure)) toastSoon(failure.message);
}

/** What follows every final refusal, whoever shows its message. */
export function noteRefusal({ code }: Refusal, isQuiet = false) {
  // A quiet call may have nothing to say in place of the message that the call beside it has just shown.
  if (isQuiet) ToastUtil.hideLoading();
  else ToastUtil.hideAllTips();
  if (code === ResultCode.RealNameRequired) {
    setTimeout(() => appEvents.emit('RealNameRequired'), REAL_NAME_DELAY_MS);
  }
}

/** Tells the user that no answer came, and gives the outcome that says so. */
export function transportFailure(): TransportFailure {
  ToastUtil.hideAllTips();
  toastSoon(NO_NETWORK);
  return NO_ANSWER;
}
