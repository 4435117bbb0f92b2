import { useBoundCodeButton } from '#/components/inputs/useBoundCodeButton';
import type { VerifyWay } from '#/core/api/securityverify/configuration';

const SEND = '获取验证码';
const THROTTLE_MS = 1000;

export interface CodeSenderOptions {
  purpose: string;
  way: VerifyWay;
  /** The text after the seconds that are left. */
  waitingSuffix: string;
  /** The button's text once a countdown has run out. */
  againLabel?: string;
}

/** The send button of `VerifyDialog`. Call it in the screen, so that the countdown outlasts the dialog. */
export const useCodeSender = ({ waitingSuffix, againLabel = SEND, ...code }: CodeSenderOptions) =>
  useBoundCodeButton({
    ...code,
    first: SEND,
    waiting: (seconds) => `${seconds}${waitingSuffix}`,
    again: againLabel,
    throttleMs: THROTTLE_MS,
  });
