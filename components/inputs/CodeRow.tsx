import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useCountdown } from '#/core/hooks/useCountdown';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { ClearableField } from './ClearableField';
import { InputRow } from './InputRow';
import { SendCodeButton } from './SendCodeButton';

const SEND = '发送验证码';
const WAIT_SECONDS = 60;
const THROTTLE_MS = 1500;

export interface CodeRowProps {
  title?: string;
  placeholder?: string;
  code: string;
  onChangeCode: (code: string) => void;
  /** Resolves with whether a code went out. A failure has been shown. */
  send: () => Promise<boolean>;
  /** The button's text until the first countdown has run out. */
  btnTitle?: string;
  /** A hidden row keeps its countdown. */
  visible?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
  onFocus?: () => void;
  onEndEditing?: (code: string) => void;
}

/** A verification code, and the button that sends it and then counts down a minute. */
export function CodeRow({
  title,
  placeholder = '请输入验证码',
  code,
  onChangeCode,
  send,
  btnTitle = SEND,
  visible,
  extraStyle,
  onFocus,
  onEndEditing,
}: CodeRowProps) {
  const [readyText, setReadyText] = useState(btnTitle);
  const countdown = useCountdown(() => setReadyText(SEND));
  // The count shows from its first tick: 59 down to 1.
  const isWaiting = countdown.running && countdown.seconds < WAIT_SECONDS;

  const sendOnce = useSubmitLock(async () => {
    if (!(await send())) return;
    ToastUtil.showText('发送成功');
    countdown.start(WAIT_SECONDS);
  });
  const press = useThrottledPress(sendOnce, THROTTLE_MS);

  return (
    <InputRow title={title} visible={visible} style={extraStyle}>
      <ClearableField
        label={title || '验证码'}
        value={code}
        placeholder={placeholder}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        digits="number"
        maxLength={6}
        onChangeText={onChangeCode}
        onFocus={() => onFocus?.()}
        onEndEditing={onEndEditing}
      />
      <SendCodeButton
        label={isWaiting ? `${countdown.seconds}s后重新获取` : readyText}
        disabled={isWaiting}
        onPress={press}
      />
    </InputRow>
  );
}
