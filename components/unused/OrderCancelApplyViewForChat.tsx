/*
 * Shows a dialog in which the user types a code before confirming a cancellation. The typed text
 * is kept here, and `useOwnVisibility` supplies both the shown state and the function that hides
 * it. Confirming and cancelling both go through `leave`, which hides the dialog and empties the
 * field before the parent's callback runs.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Dialog } from '#/components/dialogs/Dialog';
import { useOwnVisibility } from '#/components/dialogs/useOwnVisibility';
import { CaptchaCard } from '#/components/order/cancel/CaptchaCard';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize, priceFont } from '#/core/constants/theme';

interface OrderCancelApplyViewForChatProps {
  visible: boolean;
  title?: string;
  /** Gets the typed text, unchecked. */
  onConfirm?: (code: string) => void;
  onCancel?: () => void;
}

/** A plain confirmation of a buyer's request to cancel. Its code is fixed, since it has no source of captchas. */
export function OrderCancelApplyViewForChat({
  visible,
  title = '取消订单',
  onConfirm,
  onCancel,
}: OrderCancelApplyViewForChatProps) {
  const { shown, hide } = useOwnVisibility(visible);
  const [code, setCode] = useState('');

  function leave() {
    hide();
    setCode('');
  }
  function handleConfirm() {
    // Blank input leaves the dialog open and reports nothing.
    if (!code.trim()) return;
    leave();
    // `leave` has already reset the state, but `code` is still this render's value, so the
    // callback gets the typed text, untrimmed.
    onConfirm?.(code);
  }
  // Also runs when the dialog itself asks to close, so the parent hears of either way out.
  function handleCancel() {
    leave();
    onCancel?.();
  }

  return (
    <Dialog visible={shown} label={title} motion="fade" onClose={handleCancel}>
      <CaptchaCard
        title={title}
        message="买家申请取消订单，提交后订单将以买家选择的原因取消，确认操作？"
        code={code}
        onChangeCode={setCode}
        fallback={<Text style={styles.code}>3456</Text>}
        onConfirm={handleConfirm}
        onCancel={handleCancel}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  code: { ...priceFont, fontSize: fontSize.display, letterSpacing: 4, color: CommonSubTitleGrayColor },
});
