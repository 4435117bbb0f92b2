import X from 'lucide-react-native/icons/x';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonMaskColor2, CommonWhite } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';

interface MaskCloseButtonProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The round close button below a festive dialog. It is filled, to stand out from the page behind. */
export function MaskCloseButton({ onPress, style }: MaskCloseButtonProps) {
  return (
    <Touchable label="关闭" hitSlop={10} onPress={onPress} style={[styles.button, style]}>
      <X size={18} color={CommonWhite} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 34,
    height: 34,
    borderWidth: 1.5,
    borderColor: CommonWhite,
    borderRadius: radius.pill,
    backgroundColor: CommonMaskColor2,
  },
});
