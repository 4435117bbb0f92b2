import { StyleSheet, View } from 'react-native';
import { CommonPlateGrayColor, CommonWhite } from '#/core/constants/colors';
import { clipped } from '#/core/constants/theme';

const DEFAULT_INSET = 12;

interface CommonSeparatorProps {
  leftMargin?: number;
  rightMargin?: number;
  topMargin?: number;
  bottomMargin?: number;
  /** The background colour, which shows in the margins. */
  bgColor?: string;
  color?: string;
  height?: number;
  dashed?: boolean;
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
  dashed = false,
}: CommonSeparatorProps) {
  const line = {
    height,
    marginLeft: leftMargin >= 0 ? leftMargin : DEFAULT_INSET,
    marginRight: Math.max(rightMargin, 0),
    marginTop: topMargin,
    marginBottom: bottomMargin,
    backgroundColor: dashed ? bgColor : color,
  };
  return (
    <View style={[styles.strip, { backgroundColor: bgColor }]}>
      {dashed ? (
        <View style={[line, clipped]}>
          <View style={[styles.dashes, { borderColor: color }]} />
        </View>
      ) : (
        <View style={line} />
      )}
    </View>
  );
}

export const CommonSeparatorDashed = (props: Omit<CommonSeparatorProps, 'dashed'>) => (
  <CommonSeparator {...props} dashed />
);

const styles = StyleSheet.create({
  strip: { alignSelf: 'stretch' },
  // Phones draw a dashed border only on all four sides. So the line is the top of a box whose rest is cut off.
  dashes: { height: 4, borderWidth: StyleSheet.hairlineWidth, borderStyle: 'dashed' },
});
