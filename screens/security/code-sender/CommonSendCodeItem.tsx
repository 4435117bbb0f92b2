import { CodeRow } from '#/components/inputs/CodeRow';
import { useSendButton } from '#/components/inputs/useSendButton';
import type { SendWay } from '#/core/api/thirdbind/boundCode';
import { useLimitedCodes } from './useLimitedCodes';

interface CommonSendCodeItemProps {
  title: string;
  placeholder?: string;
  /** Where the code goes: a phone number, or an e-mail address when that is the `sendWay`. */
  phoneNum: string;
  sendWay: SendWay;
  purpose: string;
  /** If true, a malformed phone number or e-mail address gets no code. */
  needCheckPhoneNum: boolean;
  /** A hidden row keeps its countdown. */
  visible?: boolean;
  code: string;
  saveVerifyCode: (code: string) => void;
  onFocus?: () => void;
  onEndEditing?: (code: string) => void;
}

/**
 * A code row whose button sends a code to a phone or an e-mail that the user has just typed. A captcha may come first.
 */
export function CommonSendCodeItem({
  phoneNum,
  sendWay,
  purpose,
  needCheckPhoneNum,
  saveVerifyCode,
  ...row
}: CommonSendCodeItemProps) {
  const beginSend = useLimitedCodes(sendWay, purpose);
  const button = useSendButton(() => beginSend(phoneNum, needCheckPhoneNum), { address: phoneNum });
  return <CodeRow {...row} onChangeCode={saveVerifyCode} button={button} />;
}
