import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { boundCodeApi, type SendWay } from '#/core/api/thirdbind/boundCode';
import { useCountdown } from '#/core/hooks/useCountdown';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { ClearableField } from './ClearableField';
import { InputRow } from './InputRow';
import { SendCodeButton } from './SendCodeButton';

const SEND = '发送验证码';
const WAIT_SECONDS = 60;
const THROTTLE_MS = 1500;

interface SendCodeToBindedWayProps {
  title?: string;
  way: SendWay;
  purpose: string;
  /** The button's text until the first countdown has run out. */
  btnTitle?: string;
  visible?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
  onSaveVerifyCode?: (code: string) => void;
  onFocus?: () => void;
  onEndEditing?: (code: string) => void;
}

/** A code row whose button sends a code to the phone or e-mail bound to the account. */
export function SendCodeToBindedWay({
  title,
  way,
  purpose,
  btnTitle = SEND,
  visible,
  extraStyle,
  onSaveVerifyCode,
  onFocus,
  onEndEditing,
}: SendCodeToBindedWayProps) {
  const [code, setCode] = useState('');
  const [readyText, setReadyText] = useState(btnTitle);
  const countdown = useCountdown(() => setReadyText(SEND));
  // The count shows from its first tick: 59 down to 1.
  const isWaiting = countdown.running && countdown.seconds < WAIT_SECONDS;

  const send = useThrottledPress(async () => {
    const sent = await call(boundCodeApi.send, { Purpose: purpose, SendWay: way });
    if (!sent.ok) return;
    ToastUtil.showText('发送成功');
    countdown.start(WAIT_SECONDS);
  }, THROTTLE_MS);

  return (
    <InputRow title={title} visible={visible} style={extraStyle}>
      <ClearableField
        label={title || '验证码'}
        value={code}
        placeholder="请输入验证码"
        keyboardType="number-pad"
        autoComplete="one-time-code"
        maxLength={6}
        onChangeText={(next) => {
          setCode(next);
          onSaveVerifyCode?.(next);
        }}
        onFocus={() => onFocus?.()}
        onEndEditing={onEndEditing}
      />
      <SendCodeButton
        label={isWaiting ? `${countdown.seconds}s后重新获取` : readyText}
        disabled={isWaiting}
        onPress={send}
      />
    </InputRow>
  );
}
