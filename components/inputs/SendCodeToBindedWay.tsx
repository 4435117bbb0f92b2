import { boundCodeApi, type SendWay } from '#/core/api/thirdbind/boundCode';
import { call } from '#/core/request/call';
import { CodeRow, type CodeRowProps } from './CodeRow';
import { useSendButton } from './useSendButton';

interface BoundCode {
  way: SendWay;
  purpose: string;
  /** The button's text until the first countdown has run out. */
  btnTitle?: string;
}

/** Sends a code to the phone or e-mail bound to the account. */
export const useBoundCodeButton = ({ way, purpose, btnTitle }: BoundCode) =>
  useSendButton(async () => (await call(boundCodeApi.send, { Purpose: purpose, SendWay: way })).ok, btnTitle);

type SendCodeToBindedWayProps = BoundCode &
  Omit<CodeRowProps, 'onChangeCode' | 'placeholder' | 'button'> & {
    onSaveVerifyCode: (code: string) => void;
  };

/** A code row with that button. A hidden one keeps its countdown. */
export function SendCodeToBindedWay({
  way,
  purpose,
  btnTitle,
  onSaveVerifyCode,
  ...row
}: SendCodeToBindedWayProps) {
  const button = useBoundCodeButton({ way, purpose, btnTitle });
  return <CodeRow {...row} onChangeCode={onSaveVerifyCode} button={button} />;
}
