import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';

interface SendCodeButtonProps {
  label: string;
  disabled: boolean;
  onPress: () => void;
}

/** The text button at the end of a code row. Drive it with `useCountdown`. */
export function SendCodeButton({ label, disabled, onPress }: SendCodeButtonProps) {
  return (
    <Touchable label={label} disabled={disabled} onPress={onPress} style={styles.button}>
      <Text style={[disabled ? CommonStyle.text14LightStyle : CommonStyle.text14ThemeStyle, styles.text]}>
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Any more, and a phone 320 wide clips the last digit of the code during the countdown.
  button: { alignSelf: 'stretch', justifyContent: 'center', paddingLeft: space.xxs },
  text: { fontVariant: ['tabular-nums'] },
});
