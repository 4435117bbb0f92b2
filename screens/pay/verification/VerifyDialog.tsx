import type { ComponentProps } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { Price } from '#/components/goods/Price';
import { ClearButton } from '#/components/inputs/ClearButton';
import { SendCodeButton } from '#/components/inputs/SendCodeButton';
import { TextField } from '#/components/inputs/TextField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonF7F8FC, CommonTitleGrayColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import type { Amount } from '#/core/money/decimal';

interface VerifyDialogProps {
  visible: boolean;
  title: string;
  amount: Amount;
  /** A line under the amount. */
  note?: string;
  /** Asks for the pay password, which is masked and needs no sending. */
  isPassword: boolean;
  value: string;
  onChangeText(text: string): void;
  /** From `useCodeSender`. */
  sender: ComponentProps<typeof SendCodeButton>;
  onCancel(): void;
  onConfirm(): void;
}

/** Asks for a code or the pay password before money moves. Checking and closing are the owner's. */
export function VerifyDialog({ visible, title, onCancel, onConfirm, ...body }: VerifyDialogProps) {
  return (
    <CommonAlert
      visible={visible}
      title={title}
      custom={<VerifyBody {...body} />}
      cancel="取消"
      sure="确定"
      cancelClick={onCancel}
      sureClick={onConfirm}
      onBack={onCancel}
    />
  );
}

type VerifyBodyProps = Omit<VerifyDialogProps, 'visible' | 'title' | 'onCancel' | 'onConfirm'>;

function VerifyBody({ amount, note, isPassword, value, onChangeText, sender }: VerifyBodyProps) {
  return (
    <View style={styles.body}>
      <Price amount={amount} size={32} color={CommonTitleGrayColor} />
      {note ? <Text style={[CommonStyle.text12LightStyle, styles.note]}>{note}</Text> : null}
      <View style={[CommonStyle.viewRow, styles.inputRow]}>
        <TextField
          label={isPassword ? '支付密码' : '验证码'}
          placeholder={isPassword ? '请输入支付密码' : '请输入验证码'}
          secureTextEntry={isPassword}
          // A code has to be sent for first.
          autoFocus={isPassword}
          autoComplete={isPassword ? 'off' : 'one-time-code'}
          value={value}
          onChangeText={onChangeText}
          style={styles.input}
        />
        {value !== '' && <ClearButton onPress={() => onChangeText('')} />}
        {!isPassword && <SendCodeButton {...sender} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', paddingTop: space.md, paddingHorizontal: space.lg },
  note: { marginTop: space.xs, textAlign: 'center' },
  inputRow: {
    alignSelf: 'stretch',
    height: 44,
    marginTop: space.lg,
    paddingHorizontal: space.md,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
  input: { flex: 1, alignSelf: 'stretch' },
});
