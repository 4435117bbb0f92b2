/*
 * Lays out a titled entry field with its unit behind it and, for a price, a sign in front.
 */
import { StyleSheet, Text } from 'react-native';
import { ClearableField, type ClearableFieldProps } from '#/components/inputs/ClearableField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { priceFont } from '#/core/constants/theme';
import { Row } from '#/screens/merchant-malls/parts/Row';

interface AmountRowProps extends ClearableFieldProps {
  /** Shown before a price, such as "1元=". The price then gets its own font. */
  sign?: string;
  unit: string;
}

/**
 * The price font is used only once there is text, so the placeholder keeps the normal font.
 * `clears` stands before the spread, so a caller can override it, whereas a passed style is
 * replaced.
 */
export function AmountRow({ sign, unit, ...field }: AmountRowProps) {
  return (
    <Row title={field.label}>
      {sign && <Text style={CommonStyle.text14DefaultStyle}>{sign}</Text>}
      <ClearableField clears="always" {...field} style={sign && field.value !== '' && priceFont} />
      <Text numberOfLines={1} style={[CommonStyle.text14SubTitleStyle, styles.unit]}>
        {unit}
      </Text>
    </Row>
  );
}

const styles = StyleSheet.create({
  unit: { maxWidth: '30%' },
});
