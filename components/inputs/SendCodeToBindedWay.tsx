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

/** The row for a code to the phone or e-mail bound to the account. The countdown continues while the row is hidden. */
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
