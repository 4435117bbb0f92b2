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

/** A card's margin plus its padding. A wider button would cover the buttons at the cards' right edge. */
const WIDTH = 2 * space.md;

/** The back-to-top button that floats over a long page, at its edge. */
export function FloatButtonView({ show, bottom = 120, onClickTopBack }: FloatButtonViewProps) {
  if (!show) return null;
  return (
    <Touchable label="回到顶部" feedback="none" onPress={onClickTopBack} style={[styles.button, { bottom }]}>
      <ArrowUpToLine size={16} color={Common333333} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 0,
    width: WIDTH,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: radius.lg,
    borderBottomLeftRadius: radius.lg,
    backgroundColor: CommonWhite,
    boxShadow: shadow.floating,
  },
});
