import type { SendWay } from '#/core/api/thirdbind/boundCode';
import { CodeRow, type CodeRowProps } from './CodeRow';
import { useBoundCodeButton } from './useBoundCodeButton';

interface SendCodeToBindedWayProps extends Omit<CodeRowProps, 'onChangeCode' | 'placeholder' | 'button'> {
  way: SendWay;
  purpose: string;
  /** The button's text until the first countdown has run out. */
  btnTitle?: string;
  onSaveVerifyCode: (code: string) => void;
}

/** A code row for what is sent to the phone or e-mail bound to the account. A hidden one keeps its countdown. */
export function SendCodeToBindedWay({
  way,
  purpose,
  btnTitle,
  onSaveVerifyCode,
  ...row
}: SendCodeToBindedWayProps) {
  const button = useBoundCodeButton({ way, purpose, first: btnTitle });
  return <CodeRow {...row} onChangeCode={onSaveVerifyCode} button={button} />;
}
