import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { SidewaysScroll } from '#/components/lists/SidewaysScroll';
import { CommonLineColor, CommonTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';
import type { ShopAttributeFilter } from '#/core/goods/attributeFilter';
import { type Filters, goodsTypeIdOf } from '#/screens/buy/goods-list/filters';
import { attributePanel, type Panel } from '#/screens/buy/goods-list/panels/panel';
import { isLit, type QuickChip } from '#/screens/buy/goods-list/quickChips';
import { Caret } from '#/screens/buy/panels/Caret';
import { getSelectedCount, labelOf } from '#/screens/buy/query/attributes';
import { ROW_HEIGHTS } from './rowHeights';

interface ThirdFillterHeadViewProps {
  filters: Filters;
  attributeChips: ShopAttributeFilter[];
  quickChips: QuickChip[];
  panel: Panel | undefined;
  onItemGoodsType: (panel: Panel) => void;
  onQuickItemGoodsType: (chip: QuickChip) => void;
}

/** The chips row: one chip for each attribute, then the quick chips. */
export function ThirdFillterHeadView({
  filters,
  attributeChips,
  quickChips,
  panel,
  onItemGoodsType,
  onQuickItemGoodsType,
}: ThirdFillterHeadViewProps) {
  return (
    <View style={styles.row}>
      {/* A new goods type scrolls back to the first chip. */}
      <SidewaysScroll key={goodsTypeIdOf(filters)} bounces={false} contentContainerStyle={styles.chips}>
        {attributeChips.map((entry) => (
          <AttributeChip
            key={entry.AttributeTypeIdentify}
            entry={entry}
            isOpen={panel === attributePanel(entry)}
            onPress={() => onItemGoodsType(attributePanel(entry))}
          />
        ))}
        {quickChips.map((chip) => {
          const lit = isLit(filters, chip);
          return (
            <Touchable
              key={chip.label}
              label={chip.label}
              role="switch"
              feedback="none"
              aria-checked={lit}
              onPress={() => onQuickItemGoodsType(chip)}
              style={[styles.chip, lit && styles.litChip]}
            >
              <Text style={[styles.text, lit && styles.litText]}>{chip.label}</Text>
            </Touchable>
          );
        })}
      </SidewaysScroll>
    </View>
  );
}

interface AttributeChipProps {
  entry: ShopAttributeFilter;
  isOpen: boolean;
  onPress: () => void;
}

function AttributeChip({ entry, isOpen, onPress }: AttributeChipProps) {
  const lit = isOpen || getSelectedCount(entry) > 0;
  return (
    <Touchable
      label={labelOf(entry)}
      feedback="none"
      aria-expanded={isOpen}
      onPress={onPress}
      style={[styles.chip, lit && styles.litChip]}
    >
      <Text numberOfLines={1} style={[styles.text, lit && styles.litText]}>
        {labelOf(entry)}
      </Text>
      <Caret open={isOpen} size={11} color={lit ? ThemeColor : CommonTitleGrayColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // An open panel covers the space under the chips.
  row: { height: ROW_HEIGHTS.chips + space.sm, backgroundColor: CommonWhite },
  chips: { gap: space.sm, paddingTop: 3, paddingHorizontal: space.md },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xxs,
    height: 26,
    paddingHorizontal: 10,
    borderRadius: radius.sm,
    backgroundColor: CommonLineColor,
  },
  litChip: { backgroundColor: themeTint },
  text: { maxWidth: 110, fontSize: fontSize.caption, color: '#666666' },
  litText: { color: ThemeColor },
});
