import ArrowUpToLine from 'lucide-react-native/icons/arrow-up-to-line';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Common333333, CommonWhite } from '#/core/constants/colors';
import { radius, shadow, space } from '#/core/constants/theme';

interface FloatButtonViewProps {
  show: boolean;
  /** The distance from the bottom edge. */
  bottom?: number;
  onClickTopBack?: () => void;
}

/** The back-to-top button that floats over a long page. */
export function FloatButtonView({ show, bottom = 120, onClickTopBack }: FloatButtonViewProps) {
  if (!show) return null;
  return (
    <Touchable label="回到顶部" feedback="none" onPress={onClickTopBack} style={[styles.button, { bottom }]}>
      <ArrowUpToLine size={20} color={Common333333} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: space.md,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: CommonWhite,
    boxShadow: shadow.floating,
  },
});
