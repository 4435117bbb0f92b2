import { StyleSheet, Text } from 'react-native';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';
import { TextField, type TextFieldProps } from './TextField';

/** A field of several lines that shows how many characters it holds, and how many it can. */
export function CountedField(field: TextFieldProps & { maxLength: number }) {
  return (
    <>
      <TextField multiline {...field} />
      <Text style={styles.counter}>{`${field.value.length}/${field.maxLength}`}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  counter: { fontSize: fontSize.caption, color: CommonLightGrayColor, textAlign: 'right' },
});
