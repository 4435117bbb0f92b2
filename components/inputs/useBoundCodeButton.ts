import type { VerifyWay } from '#/core/api/securityverify/configuration';
import { boundCodeApi, type SendWay } from '#/core/api/thirdbind/boundCode';
import { call } from '#/core/request/call';
import { type SendButtonOptions, useSendButton } from './useSendButton';

interface BoundCode extends SendButtonOptions {
  /** Where the code goes. A function is called at each press. If it returns `undefined`, no code is sent. */
  way: SendWay | VerifyWay | (() => Promise<VerifyWay | undefined>);
  purpose: string;
}

/** Sends a code to the phone or e-mail bound to the account. */
export const useBoundCodeButton = ({ way, purpose, ...options }: BoundCode) =>
  useSendButton(async () => {
    const SendWay = typeof way === 'function' ? await way() : way;
    return SendWay !== undefined && (await call(boundCodeApi.send, { Purpose: purpose, SendWay })).ok;
  }, options);
