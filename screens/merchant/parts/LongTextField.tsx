import { StyleSheet } from 'react-native';
import { TextField, type TextFieldProps } from '#/components/inputs/TextField';
import { CommonF7F8FC } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';

/** A grey box for a few sentences. */
export function LongTextField(props: TextFieldProps) {
  return <TextField multiline {...props} style={styles.box} />;
}

const styles = StyleSheet.create({
  box: {
    height: 104,
    paddingHorizontal: space.md,
    paddingTop: 10,
    paddingBottom: 10,
    borderRadius: radius.md,
    lineHeight: 20,
    backgroundColor: CommonF7F8FC,
  },
});
