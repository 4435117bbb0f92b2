import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import type { Motion } from './motions';
import { Overlay, type OverlayControls } from './Overlay';

const SIDE_MARGINS = 80;

interface DialogProps extends OverlayControls {
  /** The accessible name, usually the title. */
  label: string;
  /** Leaves out the white card, for a dialog that draws its own. */
  bare?: boolean;
  motion?: Motion;
  /** Applied to the card, which is 80 narrower than the window. */
  style?: StyleProp<ViewStyle>;
}

/** A card in the middle of the dimmed screen. The mask closes it only when given `onMaskPress`. */
export function Dialog({ bare = false, motion = 'pop', onMaskPress = null, style, ...overlay }: DialogProps) {
  const { width } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();

  return (
    <Overlay
      {...overlay}
      motion={motion}
      onMaskPress={onMaskPress}
      layout={[styles.centre, { paddingVertical: Math.max(top, bottom) + space.lg }]}
      style={[!bare && [styles.card, { width: width - SIDE_MARGINS }], style]}
    />
  );
}

const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center' },
  card: { minWidth: 178, borderRadius: radius.lg, backgroundColor: CommonWhite, overflow: 'hidden' },
});
