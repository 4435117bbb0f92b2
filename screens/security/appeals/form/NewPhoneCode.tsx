import { StyleSheet, View } from 'react-native';
import { useSmsSender } from '#/components/captcha/useSmsSender';
import { SendCodeButton } from '#/components/inputs/SendCodeButton';
import { NEW_PHONE_PURPOSE } from '#/core/api/exception/appeals';
import { type ResendLabels, useResendCountdown } from '#/core/captcha/useResendCountdown';
import { CommonBoderGrayColor } from '#/core/constants/colors';
import { createStore } from '#/core/hooks/createStore';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { mobilePhoneValidate } from '#/core/validation/contact';
import { Helper } from '#/core/validation/emptiness';
import { CommonInput } from './CommonInput';

const LABELS: ResendLabels = {
  first: '获取验证码',
  waiting: (seconds) => `${seconds}s后重新获取`,
  again: '重新获取',
};

/** The type of the last captcha. It is sent with every later request for a code, from any screen. */
const lastCaptchaType = createStore<number | undefined>(undefined, { outlivesUser: true });

interface NewPhoneCodeProps {
  /** Where the code goes. */
  phone: string;
  /** The number to be replaced, to which no code is sent. */
  currentPhone?: string;
  isShowClear?: boolean;
  callBackText: (code: string) => void;
}

/** The code row for the new phone, when the user has lost the old one. */
export function NewPhoneCode({ phone, currentPhone, isShowClear, callBackText }: NewPhoneCodeProps) {
  const send = useSmsSender(NEW_PHONE_PURPOSE, lastCaptchaType);
  const countdown = useResendCountdown(LABELS, phone);

  const getTXCodeAction = useSubmitLock(async () => {
    if (Helper.isEmpty(phone)) return ToastUtil.showText('请输入手机号');
    if (!mobilePhoneValidate(phone) || phone === currentPhone) return ToastUtil.showText('联系电话不合法');
    if (await send(phone)) countdown.handleCodeButtonText(undefined, phone);
  });

  return (
    <CommonInput
      title="手机验证码"
      placeholder="请输入验证码"
      keytype="number-pad"
      digits="number"
      autoComplete="one-time-code"
      isShowClear={isShowClear}
      callBackText={callBackText}
    >
      <View style={styles.divider} />
      <SendCodeButton label={countdown.label} disabled={countdown.isWaiting} onPress={getTXCodeAction} />
    </CommonInput>
  );
}

const styles = StyleSheet.create({
  divider: { width: StyleSheet.hairlineWidth, height: 16, backgroundColor: CommonBoderGrayColor },
});
