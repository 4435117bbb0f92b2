import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { ClearableField, type ClearableFieldProps } from '#/components/inputs/ClearableField';
import { EyeButton } from '#/components/inputs/EyeButton';
import { CommonEEEEEE, CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { phoneIn } from '#/core/validation/contact';
import { MAX_PASSWORD_LENGTH, PHONE_LENGTH } from './limits';

interface Props extends ClearableFieldProps {
  /** Shows the label before the input. */
  titled?: boolean;
  /** Stands at the end of the line. */
  children?: ReactNode;
}

/** An input over a thin line, with a clear icon for as long as it holds a text. */
export function FormField({ titled, children, ...input }: Props) {
  const [isFocused, setFocused] = useState(false);
  const isNarrow = useWindowDimensions().width < 360;

  return (
    <View style={[styles.line, isFocused && styles.focused]}>
      {titled && <Text style={styles.title}>{input.label}</Text>}
      <ClearableField
        clears="always"
        {...input}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.input, (titled || isNarrow) && styles.small]}
      />
      {children}
    </View>
  );
}

export function PhoneField(input: Pick<Props, 'value' | 'onChangeText'>) {
  return (
    <FormField
      label="手机号"
      placeholder="请输入手机号"
      keyboardType="number-pad"
      autoComplete="tel"
      digits="phone"
      maxLength={PHONE_LENGTH}
      {...input}
    />
  );
}

/** A user name, phone number or e-mail address. Removes blanks from a pasted phone number, as `PhoneField` does. */
export function AccountField({ onChangeText, ...input }: Pick<Props, 'value' | 'onChangeText'>) {
  return (
    <FormField
      label="账号"
      placeholder="用户名/绑定手机号/绑定邮箱"
      autoComplete="username"
      maxLength={100}
      onChangeText={(text) => onChangeText(phoneIn(text) ?? text)}
      {...input}
    />
  );
}

/** A login password, which the eye can show. */
export function PasswordField(input: Props) {
  const [isHidden, chagePwdShowOrHide] = useState(true);
  return (
    <FormField maxLength={MAX_PASSWORD_LENGTH} secureTextEntry={isHidden} {...input}>
      <EyeButton masked={isHidden} onChange={chagePwdShowOrHide} />
    </FormField>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 52,
    marginTop: space.sm,
    borderBottomWidth: 1,
    borderBottomColor: CommonEEEEEE,
  },
  focused: { borderBottomColor: ThemeColor },
  title: { width: 96, fontSize: fontSize.body, color: CommonTitleGrayColor },
  input: { fontSize: fontSize.label },
  // The longest placeholder must fit beside a title, and on the narrowest phone.
  small: { fontSize: fontSize.body },
});
