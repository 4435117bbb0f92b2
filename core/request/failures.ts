import { ResultCode } from '#/core/api/envelope';
import { appEvents } from '#/core/events/appEvents';
import { ToastUtil } from '#/core/toast/ToastUtil';
import {
  type Failure,
  hasNoAnswer,
  isRefused,
  NO_ANSWER,
  type Refusal,
  type TransportFailure,
} from './outcome';

export const NO_NETWORK = '请检查您的网络是否已经连接';

const TOAST_DELAY_MS = 100;
const REAL_NAME_DELAY_MS = 1000;

/** The delay lets a caller that clears its toasts on failure do so first. */
export function toastSoon(message: string) {
  setTimeout(() => ToastUtil.showText(message), TOAST_DELAY_MS);
}

/**
 * Shows the failure of a quiet call, as the request layer would have. That is a refusal's message. Shows nothing for a
 * missing session, nor for a transport failure, which has already been shown.
 */
export function toastFailure(failure: Failure) {
  if (isRefused(failure)) toastSoon(failure.message);
}

/** Shows any failure of a silent request. */
export function showFailure(failure: Failure) {
  if (hasNoAnswer(failure)) transportFailure();
  else toastFailure(failure);
}

/** Call after every final refusal, whether or not its message is shown. */
export function handleRefusal({ code }: Refusal, isQuiet = false) {
  // Keep the message that another call has just shown, since a quiet call may show none of its own.
  if (isQuiet) ToastUtil.hideLoading();
  else ToastUtil.hideAllTips();
  if (code === ResultCode.RealNameRequired) {
    setTimeout(() => appEvents.emit('RealNameRequired'), REAL_NAME_DELAY_MS);
  }
}

/** Tells the user that no answer came, and returns that outcome. */
export function transportFailure(): TransportFailure {
  ToastUtil.hideAllTips();
  toastSoon(NO_NETWORK);
  return NO_ANSWER;
}
