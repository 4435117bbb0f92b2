/*
 * Draws one attribute of the filter sheet as two separate parts, a header and a body, so that the
 * sheet's scroll view can pin the header while the body moves under it. The body holds either a
 * pair of bounds or a grid of options, depending on `isRange`. Neither part keeps the choices:
 * edits go up through the callbacks and come back in a new `section`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonWhite } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import type { AttributeOption, ShopAttributeFilter } from '#/core/goods/attributeFilter';
import { type Bound, RangeRow } from '#/screens/buy/panels/RangeRow';
import { getSelectedCount } from '#/screens/buy/query/attributes';
import { FoldingOptions } from './FoldingOptions';
import { HEADER_HEIGHT } from './sheetRules';

export function AttributeSectionHeader({ section }: { section: ShopAttributeFilter }) {
  // A range is given a count of 0, so its header shows no "已选" text even when bounds are entered.
  const selectedCount = section.isRange ? 0 : getSelectedCount(section);
  return (
    <View style={styles.header}>
      <Text role="heading" numberOfLines={1} style={[CommonStyle.text14BoldDefaultStyle, styles.title]}>
        {section.AttributeTypeName}
      </Text>
      {selectedCount > 0 && <Text style={CommonStyle.text12ThemeStyle}>{`已选(${selectedCount}) `}</Text>}
    </View>
  );
}

interface AttributeSectionBodyProps {
  section: ShopAttributeFilter;
  /**
   * Set for the last section only; undefined leaves the body at its natural height.
   */
  minHeight?: number;
  /**
   * Called on each layout, so folding or unfolding the options reports the new height too.
   */
  onHeight: (height: number) => void;
  selectAttribute: (option: AttributeOption) => void;
  updateInputText: (bound: Bound, text: string) => void;
}

export function AttributeSectionBody({
  section,
  minHeight,
  onHeight,
  selectAttribute,
  updateInputText,
}: AttributeSectionBodyProps) {
  return (
    <View
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
      style={[styles.body, { minHeight }]}
    >
      {section.isRange ? (
        <RangeRow
          name={section.AttributeTypeName}
          min={section.min}
          max={section.max}
          onChange={updateInputText}
        />
      ) : (
        <FoldingOptions options={section.AttributeTypeValueList} onPress={selectAttribute} />
      )}
    </View>
  );
}

/**
 * The header must stay exactly `HEADER_HEIGHT` tall, as `sectionTop` adds that constant instead of
 * measuring. With bodies of 100 and 900 the third section starts at 36 + 100 + 36 + 900 = 1072.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: HEADER_HEIGHT,
    paddingTop: 10,
    paddingHorizontal: space.md,
    backgroundColor: CommonWhite,
  },
  title: { flexShrink: 1 },
  body: { paddingBottom: space.sm },
});
