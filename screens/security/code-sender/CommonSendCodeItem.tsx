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
  /** Sends nothing to an address that is malformed. */
  needCheckPhoneNum: boolean;
  /** A hidden row keeps its countdown. */
  visible?: boolean;
  code: string;
  saveVerifyCode: (code: string) => void;
  onFocus?: () => void;
  onEndEditing?: (code: string) => void;
}

/** A code row whose button sends a code to an address that the user has just typed, behind a captcha if need be. */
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
