/*
 * Draws an eye that reports the opposite of the `masked` it was given. It holds no state, so
 * nothing changes until the parent passes the new value back, as `CommonInputPwd` does.
 */
import Eye from 'lucide-react-native/icons/eye';
import EyeClosed from 'lucide-react-native/icons/eye-closed';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { keepFieldFocus } from '#/core/platform/keyboard';

/** Switches a password between masked and shown. */
export function EyeButton({ masked, onChange }: { masked: boolean; onChange: (masked: boolean) => void }) {
  // The icon shows the present state, closed while masked, whereas the label names what a tap will
  // do.
  const Icon = masked ? EyeClosed : Eye;
  return (
    <Touchable
      label={masked ? '显示密码' : '隐藏密码'}
      hitSlop={8}
      onPress={() => onChange(!masked)}
      {...keepFieldFocus}
      style={styles.button}
    >
      <Icon size={20} color={CommonLightGrayColor} strokeWidth={1.6} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { paddingLeft: space.sm, paddingVertical: space.sm },
});
