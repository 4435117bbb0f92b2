import { StyleSheet, View } from 'react-native';
import { CommonPlateGrayColor, CommonWhite } from '#/core/constants/colors';

const DEFAULT_INSET = 12;

interface CommonSeparatorProps {
  leftMargin?: number;
  rightMargin?: number;
  topMargin?: number;
  bottomMargin?: number;
  /** The strip's colour, seen in the insets. */
  bgColor?: string;
  color?: string;
  height?: number;
}

/** A hairline between rows. */
export function CommonSeparator({
  leftMargin = DEFAULT_INSET,
  rightMargin = 0,
  topMargin = 0,
  bottomMargin = 0,
  bgColor = CommonWhite,
  color = CommonPlateGrayColor,
  height = StyleSheet.hairlineWidth,
}: CommonSeparatorProps) {
  const line = {
    height,
    marginLeft: leftMargin >= 0 ? leftMargin : DEFAULT_INSET,
    marginRight: Math.max(rightMargin, 0),
    marginTop: topMargin,
    marginBottom: bottomMargin,
    backgroundColor: color,
  };
  return (
    <View style={[styles.strip, { backgroundColor: bgColor }]}>
      <View style={line} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { alignSelf: 'stretch' },
});
