/*
 * Draws a ClearableField inside a rounded grey row, with optional content on either side of the
 * input. Props that do not concern the box go straight to the field. They are spread after the
 * clears setting, so a caller's own clears value replaces it.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonF7F8FC } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { ClearableField, type ClearableFieldProps } from './ClearableField';

interface FilledFieldProps extends ClearableFieldProps {
  /**
   * When this is absent, its wrapper and right margin are not drawn either.
   */
  leading?: ReactNode;
  trailing?: ReactNode;
  boxStyle?: StyleProp<ViewStyle>;
}

/** A field in a grey box. Its clear button stays for as long as it holds anything. */
export function FilledField({ leading, trailing, boxStyle, ...field }: FilledFieldProps) {
  return (
    <View style={[CommonStyle.viewRow, styles.box, boxStyle]}>
      {leading && <View style={styles.leading}>{leading}</View>}
      <ClearableField clears="always" {...field} />
      {trailing}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'stretch',
    height: 46,
    paddingHorizontal: space.md,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
  leading: { marginRight: space.sm },
});
