import type { VerifyWay } from '#/core/api/securityverify/configuration';
import { boundCodeApi, type SendWay } from '#/core/api/thirdbind/boundCode';
import { call } from '#/core/request/call';
import { type SendButtonOptions, useSendButton } from './useSendButton';

interface BoundCode extends SendButtonOptions {
  way: SendWay | VerifyWay;
  purpose: string;
  /** A refused request shows nothing. */
  quiet?: boolean;
}

/** Sends a code to the phone or e-mail bound to the account. */
export const useBoundCodeButton = ({ way, purpose, quiet, ...options }: BoundCode) =>
  useSendButton(
    async () => (await call(boundCodeApi.send, { Purpose: purpose, SendWay: way }, { quiet })).ok,
    options,
  );
