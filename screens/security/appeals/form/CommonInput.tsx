import { type ReactNode, useState } from 'react';
import { type KeyboardTypeOptions, StyleSheet, Text, View } from 'react-native';
import { ClearButton } from '#/components/inputs/ClearButton';
import { TextField, type TextFieldProps } from '#/components/inputs/TextField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonFF3636 } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { useDraft } from '#/core/hooks/useDraft';
import type { DigitsOf } from '#/core/text/digits';
import { CommonUtils } from '#/core/validation/emptiness';
import { SIDE } from './measures';

const PHONE_LENGTH = 11;

interface CommonInputProps {
  title: string;
  /** Marks the field as required. */
  isShowStar?: boolean;
  placeholder?: string;
  /** A new value replaces what was typed, without a call of `callBackText`. */
  inputContent?: string;
  /** Takes only the digits of a mobile number, which begins with 1. */
  isPhoneNum?: boolean;
  digits?: DigitsOf;
  /** Masks the text, and reports it exactly as typed. Any other text is reported without the spaces around it. */
  secureTextEntry?: boolean;
  keytype?: KeyboardTypeOptions;
  autoComplete?: TextFieldProps['autoComplete'];
  /** Offers to clear the text while it is edited. */
  isShowClear?: boolean;
  /** False leaves only the title, as the heading of what stands below. */
  visable?: boolean;
  height?: number;
  paddingHorizontal?: number;
  callBackText?: (text: string) => void;
  /** Stands at the end of the row. */
  children?: ReactNode;
}

/** A titled row of the appeals, whose text stands at the right. */
export function CommonInput({
  title,
  isShowStar = true,
  placeholder,
  inputContent = '',
  isPhoneNum = false,
  digits = isPhoneNum ? 'phone' : undefined,
  secureTextEntry = false,
  keytype = 'default',
  autoComplete,
  isShowClear = false,
  visable = true,
  height = 65,
  paddingHorizontal = SIDE,
  callBackText,
  children,
}: CommonInputProps) {
  const [text, setText] = useDraft(inputContent);
  const [isFocused, setFocused] = useState(false);

  function setTextChange(next: string) {
    if (isPhoneNum && next !== '' && !next.startsWith('1')) return;
    // Keep a space at the end while the user is typing there: another word may follow.
    const goesOn = text !== '' && (next.startsWith(text) || text.startsWith(next));
    setText(secureTextEntry || goesOn ? next : next.trim());
    callBackText?.(secureTextEntry ? next : next.trim());
  }

  function leave() {
    setFocused(false);
    if (!secureTextEntry) setText((last) => last.trim());
  }

  return (
    <View style={[CommonStyle.viewRow, styles.row, { height, paddingHorizontal }]}>
      <Text style={CommonStyle.text14DefaultBoldStyle}>
        {title}
        {isShowStar && <Text style={styles.star}> *</Text>}
      </Text>
      {visable && (
        <TextField
          label={title}
          value={text}
          placeholder={placeholder}
          secureTextEntry={secureTextEntry}
          keyboardType={keytype}
          digits={digits}
          maxLength={isPhoneNum ? PHONE_LENGTH : undefined}
          autoComplete={autoComplete}
          onChangeText={setTextChange}
          onFocus={() => setFocused(true)}
          onBlur={leave}
          style={styles.input}
        />
      )}
      {isShowClear && isFocused && !CommonUtils.isEmpty(text) && (
        <ClearButton onPress={() => setTextChange('')} />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.sm },
  star: { color: CommonFF3636 },
  input: { flex: 1, alignSelf: 'stretch', textAlign: 'right' },
});
