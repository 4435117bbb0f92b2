import { StyleSheet, Text } from 'react-native';
import { ClearButton } from '#/components/inputs/ClearButton';
import { TextField, type TextFieldProps } from '#/components/inputs/TextField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { priceFont } from '#/core/constants/theme';
import { Row } from '#/screens/merchant-malls/parts/Row';

interface AmountRowProps extends TextFieldProps {
  /** Stands before the figure, and marks it as a price. */
  sign?: string;
  unit: string;
  onChangeText: (text: string) => void;
}

export function AmountRow({ label, sign, unit, value, onChangeText, ...field }: AmountRowProps) {
  return (
    <Row title={label}>
      {sign && <Text style={CommonStyle.text14DefaultStyle}>{sign}</Text>}
      <TextField
        {...field}
        label={label}
        value={value}
        onChangeText={onChangeText}
        style={[styles.field, sign && value !== '' && priceFont]}
      />
      {value !== '' && <ClearButton onPress={() => onChangeText('')} />}
      <Text numberOfLines={1} style={[CommonStyle.text14SubTitleStyle, styles.unit]}>
        {unit}
      </Text>
    </Row>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, alignSelf: 'stretch' },
  unit: { maxWidth: '30%' },
});
