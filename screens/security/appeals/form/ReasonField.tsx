import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ClearButton } from '#/components/inputs/ClearButton';
import { CountedField } from '#/components/inputs/CountedField';
import { CommonF7F8FC } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { CommonInput } from './CommonInput';
import { HEADING_HEIGHT, SIDE } from './measures';

interface ReasonFieldProps {
  title: string;
  placeholder: string;
  value: string;
  /** Offers to clear the text while it is edited. */
  isShowClear?: boolean;
  onChange: (text: string) => void;
}

/** Why the user appeals, in their own words. */
export function ReasonField({ title, placeholder, value, isShowClear, onChange }: ReasonFieldProps) {
  const [isFocused, setFocused] = useState(false);
  return (
    <View>
      <CommonInput title={title} visable={false} height={HEADING_HEIGHT} />
      <View style={styles.box}>
        <CountedField
          label={title}
          placeholder={placeholder}
          maxLength={500}
          value={value}
          onChangeText={onChange}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={styles.field}
        />
        {isShowClear && isFocused && value !== '' && (
          <View style={styles.clear}>
            <ClearButton onPress={() => onChange('')} />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    marginHorizontal: SIDE,
    marginBottom: SIDE,
    padding: 10,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
  clear: { position: 'absolute', left: space.xs, bottom: space.xxs },
  field: { height: 100, lineHeight: 20, marginBottom: space.xs },
});
