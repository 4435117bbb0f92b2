import { StyleSheet, Text, View } from 'react-native';
import { TextField } from '#/components/inputs/TextField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonF7F8FC } from '#/core/constants/colors';
import { fontSize, priceFont, radius, space } from '#/core/constants/theme';
import type { Ratio } from '#/core/publish/priceRules';
import type { PriceKeypad } from '#/core/publish/usePriceKeypad';

interface RatioFieldProps {
  keypad: PriceKeypad;
  ratio: Ratio;
  /** The text before the field. */
  label: string;
  unit: string;
}

function RatioField({ keypad, ratio, label, unit }: RatioFieldProps) {
  const text = keypad[ratio];
  return (
    <View style={styles.box}>
      <Text style={CommonStyle.text12SubTitleStyle}>{label}</Text>
      <TextField
        label={label}
        keyboardType="decimal-pad"
        value={text}
        onChangeText={(typed) => keypad.typeRatio(ratio, typed)}
        onEndEditing={() => keypad.finishRatio(ratio)}
        style={styles.field}
      />
      <Text numberOfLines={1} style={[CommonStyle.text12SubTitleStyle, styles.unit]}>
        {unit}
      </Text>
    </View>
  );
}

/** The price as an exchange rate, in both directions. */
export function RatioFields({ keypad, unitName }: { keypad: PriceKeypad; unitName: string }) {
  return (
    <View style={styles.row}>
      <RatioField keypad={keypad} ratio="coinsPerYuan" label="1元 =" unit={unitName} />
      <RatioField keypad={keypad} ratio="yuanPerCoin" label={`1${unitName} =`} unit="元" />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.sm },
  box: {
    flex: 1,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.sm,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
  field: { ...priceFont, flex: 1, alignSelf: 'stretch', fontSize: fontSize.label, textAlign: 'right' },
  unit: { maxWidth: '40%' },
});
