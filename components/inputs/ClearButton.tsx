import X from 'lucide-react-native/icons/x';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonCCCCCC, CommonWhite } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import { keepFieldFocus } from '#/core/platform/keyboard';

/** The Tab key skips this button. It can disappear when the user leaves its field, and would take the focus with it. */
export function ClearButton({ onPress, size = 16 }: { onPress: () => void; size?: number }) {
  return (
    <Touchable
      label="清除"
      hitSlop={6}
      tabIndex={-1}
      onPress={onPress}
      {...keepFieldFocus}
      style={styles.button}
    >
      <View style={[CommonStyle.viewColumn, styles.disc, { width: size, height: size }]}>
        <X size={size * 0.65} color={CommonWhite} strokeWidth={3} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { padding: 6 },
  disc: { borderRadius: radius.pill, backgroundColor: CommonCCCCCC },
});
