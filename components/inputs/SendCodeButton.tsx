import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { fontSize, space } from '#/core/constants/theme';
import { leadsOn, useFocusOnwards } from '#/core/platform/focus/focusOnwards';

interface SendCodeButtonProps {
  label: string;
  disabled: boolean;
  large?: boolean;
  onPress: () => void;
}

/** The text button at the end of a code row. Drive it with `useSendButton`. */
export function SendCodeButton({ label, disabled, large, onPress }: SendCodeButtonProps) {
  // Once a code is sent, moves a browser's focus to the field in which it is typed.
  useFocusOnwards(disabled);
  const look = disabled ? CommonStyle.text14LightStyle : CommonStyle.text14ThemeStyle;
  return (
    <Touchable {...leadsOn} label={label} disabled={disabled} onPress={onPress} style={styles.button}>
      <Text style={[look, styles.text, large && styles.large]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // With more padding, a phone 320 wide clips the last digit of the code during the countdown.
  button: { alignSelf: 'stretch', justifyContent: 'center', paddingLeft: space.xxs },
  text: { fontVariant: ['tabular-nums'] },
  large: { fontSize: fontSize.title },
});
