import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonF7F8FC } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { ClearButton } from './ClearButton';
import { TextField, type TextFieldProps } from './TextField';

interface FilledFieldProps extends TextFieldProps {
  /** Also called with "" by the clear button. */
  onChangeText: (text: string) => void;
  leading?: ReactNode;
  trailing?: ReactNode;
  boxStyle?: StyleProp<ViewStyle>;
}

/** A field in a grey box, with a clear button for as long as it holds anything. */
export function FilledField({ leading, trailing, boxStyle, style, ...field }: FilledFieldProps) {
  return (
    <View style={[CommonStyle.viewRow, styles.box, boxStyle]}>
      {leading && <View style={styles.leading}>{leading}</View>}
      <TextField {...field} style={[styles.input, style]} />
      {field.value !== '' && <ClearButton onPress={() => field.onChangeText('')} />}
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
  input: { flex: 1, alignSelf: 'stretch' },
});
