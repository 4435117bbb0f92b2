import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { Overlay, type OverlayControls } from './Overlay';

interface DropDownProps extends OverlayControls {
  label: string;
  /** The distance from the window's top edge. The area above is not dimmed, but a tap there also closes the panel. */
  top: number;
  style?: StyleProp<ViewStyle>;
}

/** A full-width panel that fades in under a header or a filter bar. */
export function DropDown({ style, ...overlay }: DropDownProps) {
  return <Overlay {...overlay} layout={styles.room} style={[styles.panel, style]} />;
}

const styles = StyleSheet.create({
  room: { paddingBottom: space.xxl },
  panel: {
    borderBottomLeftRadius: radius.xl,
    borderBottomRightRadius: radius.xl,
    backgroundColor: CommonWhite,
    overflow: 'hidden',
  },
});
