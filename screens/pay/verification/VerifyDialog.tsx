import type { ComponentProps } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { Price } from '#/components/goods/Price';
import { FilledField } from '#/components/inputs/FilledField';
import { SendCodeButton } from '#/components/inputs/SendCodeButton';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import type { Amount } from '#/core/money/decimal';

interface VerifyDialogProps {
  visible: boolean;
  title: string;
  amount: Amount;
  /** A line under the amount. */
  note?: string;
  /** If true, asks for the pay password and masks it. Otherwise asks for a code, with a button to send it. */
  isPassword: boolean;
  value: string;
  onChangeText(text: string): void;
  /** From `useCodeSender`. */
  sender: ComponentProps<typeof SendCodeButton>;
  onCancel(): void;
  onConfirm(): void;
}

/** Asks for a code or the pay password before money moves. The parent checks it, and closes the dialog. */
export function VerifyDialog({ visible, title, onCancel, ...body }: VerifyDialogProps) {
  return (
    <CommonAlert
      visible={visible}
      title={title}
      custom={<VerifyBody {...body} />}
      cancel="取消"
      sure="确定"
      cancelClick={onCancel}
      sureClick={body.onConfirm}
      onBack={onCancel}
    />
  );
}

type VerifyBodyProps = Omit<VerifyDialogProps, 'visible' | 'title' | 'onCancel'>;

function VerifyBody({ amount, note, isPassword, value, onChangeText, sender, onConfirm }: VerifyBodyProps) {
  return (
    <View style={styles.body}>
      <Price amount={amount} size={32} color={CommonTitleGrayColor} />
      {note ? <Text style={[CommonStyle.text12LightStyle, styles.note]}>{note}</Text> : null}
      <FilledField
        label={isPassword ? '支付密码' : '验证码'}
        placeholder={isPassword ? '请输入支付密码' : '请输入验证码'}
        secureTextEntry={isPassword}
        // Focus a code's field only if a code has been sent. One sent before the dialog was last closed counts.
        autoFocus={isPassword || sender.disabled}
        autoComplete={isPassword ? 'off' : 'one-time-code'}
        digits={isPassword ? undefined : 'number'}
        value={value}
        onChangeText={onChangeText}
        onSubmitEditing={() => onConfirm()}
        trailing={!isPassword && <SendCodeButton {...sender} />}
        boxStyle={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', paddingTop: space.md, paddingHorizontal: space.lg },
  note: { marginTop: space.xs, textAlign: 'center' },
  field: { marginTop: space.lg },
});
