import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonF7F8FC, CommonTitleGrayColor, CommonTransparent, ThemeColor } from '#/core/constants/colors';
import { fontSize, priceFont, radius, space, themeTint } from '#/core/constants/theme';
import { Crystal } from './Crystal';

interface ItemSectionItemProps {
  amount: string;
  isSelected: boolean;
  onPress: () => void;
}

/** One preset, a third of its row wide. */
export function ItemSectionItem({ amount, isSelected, onPress }: ItemSectionItemProps) {
  const color = isSelected ? ThemeColor : CommonTitleGrayColor;
  return (
    <View style={styles.slot}>
      <Touchable
        role="radio"
        label={`${amount}钻石`}
        aria-checked={isSelected}
        onPress={onPress}
        style={[styles.cell, isSelected && styles.selected]}
      >
        <View style={[CommonStyle.viewRow, styles.figure]}>
          <Crystal size={16} />
          <Text style={[priceFont, styles.amount, { color }]}>{amount}</Text>
        </View>
        <Text style={[styles.unit, { color }]}>钻石</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { width: '33.33%', padding: space.xs },
  cell: {
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: CommonTransparent,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
  selected: { borderColor: ThemeColor, backgroundColor: themeTint },
  figure: { gap: space.xs },
  amount: { fontSize: 20 },
  unit: { fontSize: fontSize.caption },
});
