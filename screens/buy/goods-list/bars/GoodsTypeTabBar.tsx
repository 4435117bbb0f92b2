import { LinearGradient } from 'expo-linear-gradient';
import { memo, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import type { GameGoodsType } from '#/core/api/game/goodsTypes';
import { CommonSubTitleGrayColor, CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, goodsGradient, radius, space } from '#/core/constants/theme';
import { useMouseDrag } from '#/core/platform/gestures/mouseDrag';
import { Caret } from '#/screens/buy/panels/Caret';
import { ROW_HEIGHTS } from './rowHeights';

const INSET = space.md;
/** The selected tab scrolls to this distance from the left edge. */
const LEAD = 20;

interface GoodsTypeTabBarProps {
  data: GameGoodsType[];
  selectGoodType: GameGoodsType | undefined;
  goodsTypeAllModalShow: boolean;
  onSelectGoodType: (type: GameGoodsType) => void;
  onPressGoodsTypeAll: () => void;
}

export function GoodsTypeTabBar({
  data,
  selectGoodType,
  goodsTypeAllModalShow,
  onSelectGoodType,
  onPressGoodsTypeAll,
}: GoodsTypeTabBarProps) {
  const strip = useRef<ScrollView>(null);
  useMouseDrag(strip, 'x');
  // Stores widths, not positions: a browser reports when a tab grows, but not when a neighbour pushes it along.
  const [widths, setWidths] = useState<Record<string, number>>({});
  const widthOf = (types: GameGoodsType[]) => types.reduce((sum, { Id }) => sum + (widths[Id] ?? 0), 0);
  const overflows = widthOf(data) > useWindowDimensions().width - 2 * INSET;
  const selectedAt = data.findIndex(({ Id }) => Id === selectGoodType?.Id);
  const offset = Math.max(widthOf(data.slice(0, Math.max(selectedAt, 0))) - LEAD, 0);

  const onWidth = ({ Id }: GameGoodsType, width: number) => setWidths((known) => ({ ...known, [Id]: width }));

  useEffect(() => {
    if (overflows) strip.current?.scrollTo({ x: offset });
  }, [offset, overflows]);

  return (
    <View style={styles.bar}>
      <ScrollView
        ref={strip}
        role="tablist"
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
      >
        {data.map((type) => (
          <TypeTab
            key={type.Id}
            type={type}
            isSelected={type.Id === selectGoodType?.Id}
            onPress={onSelectGoodType}
            onWidth={onWidth}
          />
        ))}
      </ScrollView>
      {overflows && (
        <Touchable
          label="全部商品类型"
          feedback="none"
          aria-expanded={goodsTypeAllModalShow}
          onPress={onPressGoodsTypeAll}
          style={styles.arrow}
        >
          <Caret open={goodsTypeAllModalShow} size={16} color={CommonTitleGrayColor} />
        </Touchable>
      )}
    </View>
  );
}

interface TypeTabProps {
  type: GameGoodsType;
  isSelected: boolean;
  onPress: (type: GameGoodsType) => void;
  onWidth: (type: GameGoodsType, width: number) => void;
}

const TypeTab = memo(function TypeTab({ type, isSelected, onPress, onWidth }: TypeTabProps) {
  return (
    <Touchable
      label={type.Name}
      role="tab"
      feedback="none"
      aria-selected={isSelected}
      onPress={() => onPress(type)}
      onLayout={({ nativeEvent }) => onWidth(type, nativeEvent.layout.width)}
      style={styles.tab}
    >
      <Text style={[styles.name, isSelected && styles.selected]}>{type.Name}</Text>
      {isSelected && (
        <LinearGradient
          colors={goodsGradient}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.line}
        />
      )}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: ROW_HEIGHTS.tabs, paddingHorizontal: space.xxs },
  tab: { height: ROW_HEIGHTS.tabs, alignItems: 'center', paddingTop: space.xxs, paddingHorizontal: INSET },
  name: { fontSize: fontSize.label, lineHeight: 24, color: CommonSubTitleGrayColor },
  selected: { fontSize: 17, fontWeight: '600', color: ThemeColor },
  line: { width: 18, height: 3, marginTop: 1, borderRadius: radius.pill },
  arrow: { width: 36, alignItems: 'center', justifyContent: 'center', paddingBottom: space.sm },
});
