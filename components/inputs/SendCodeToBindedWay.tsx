import { boundCodeApi, type SendWay } from '#/core/api/thirdbind/boundCode';
import { call } from '#/core/request/call';
import { CodeRow, type CodeRowProps } from './CodeRow';

interface SendCodeToBindedWayProps extends Omit<CodeRowProps, 'onChangeCode' | 'placeholder' | 'send'> {
  way: SendWay;
  purpose: string;
  onSaveVerifyCode: (code: string) => void;
}

/** A code row whose button sends a code to the phone or e-mail bound to the account. */
export const SendCodeToBindedWay = ({ way, purpose, onSaveVerifyCode, ...row }: SendCodeToBindedWayProps) => (
  <CodeRow
    {...row}
    onChangeCode={onSaveVerifyCode}
    send={async () => (await call(boundCodeApi.send, { Purpose: purpose, SendWay: way })).ok}
  />
);
