import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Checkbox } from '#/components/controls/Checkbox';
import { Touchable } from '#/components/controls/Touchable';
import { Price } from '#/components/goods/Price';
import { BottomBar } from '#/components/layout/BottomBar';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonSubTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { device } from '#/core/platform/device';
import { onFirstTap } from '#/core/platform/gestures/doubleTap';
import { keepFieldFocus, useKeyboardHeight } from '#/core/platform/keyboard';
import type { Load } from '#/screens/order-confirm/form/checks';
import type { Consent } from '#/screens/order-confirm/frame/useAgreement';

const THROTTLE_MS = 1000;

interface ConfirmBarProps {
  agreement: Consent;
  /** The words before the agreement's link. */
  lead?: string;
  label?: string;
  /** With two decimals; shown after the label. `undefined` until it is known. */
  total: string | undefined;
  /** Shows the total beside the button instead. */
  showsTotalApart?: boolean;
  /** From `useSubmitLock`. Pressing the button doesn't blur the field that is being edited. */
  onConfirm: (() => unknown) & { busy: boolean };
  /** What must load before the order is sent. The button waits for these loads, and repeats any that failed. */
  loads: readonly Load[];
  /** The systems on which the bar hides while the keyboard shows. */
  hidesWithKeyboardOn?: readonly (typeof device.os)[];
}

/** The agreement line and the confirm button. */
export function ConfirmBar({
  agreement,
  lead = '确认支付即表示同意',
  label = '确认订单',
  total,
  showsTotalApart,
  onConfirm,
  loads,
  hidesWithKeyboardOn = [],
}: ConfirmBarProps) {
  const failed = loads.filter(({ status }) => status === 'failed');
  const isLoading = failed.length === 0 && loads.some((load) => load.isEnabled && load.status === 'loading');
  const retry = () => {
    for (const load of failed) load.reload();
  };
  const isKeyboardShown = useKeyboardHeight() > 0;
  if (isKeyboardShown && hidesWithKeyboardOn.includes(device.os)) return null;
  return (
    <BottomBar above={<AgreementLine {...agreement} lead={lead} />}>
      {showsTotalApart && total !== undefined && <Price amount={total} size={24} style={styles.button} />}
      <View {...keepFieldFocus} style={styles.button}>
        <Button
          label={total === undefined || showsTotalApart ? label : `${label} ¥${total}`}
          busy={onConfirm.busy || isLoading}
          // Ignore the second half of a double tap: the first may have brought another price.
          onPress={failed.length > 0 ? retry : onFirstTap(() => onConfirm())}
        />
      </View>
    </BottomBar>
  );
}

function AgreementLine({ isAgreed, setAgreed, open, lead }: Consent & { lead: string }) {
  const toggle = useThrottledPress(setAgreed, THROTTLE_MS);
  return (
    <View style={[CommonStyle.viewRow, styles.line]}>
      <Checkbox label="同意用户服务协议" size={16} checked={isAgreed} onChange={toggle}>
        <Text style={styles.text}>{lead}</Text>
      </Checkbox>
      <Touchable role="link" label="《用户服务协议》" hitSlop={10} onPress={open}>
        <Text style={[styles.text, styles.link]}>《用户服务协议》</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1 },
  line: { paddingHorizontal: space.lg, paddingTop: space.md, paddingBottom: space.xxs },
  text: { fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
  link: { color: ThemeColor },
});
