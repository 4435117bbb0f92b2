import Funnel from 'lucide-react-native/icons/funnel';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { Common333333, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { type Filters, filterNoZHisValue } from '#/screens/buy/goods-list/filters';
import type { Panel } from '#/screens/buy/goods-list/panels/panel';
import { priceTitleOf } from '#/screens/buy/goods-list/price';
import { Caret } from '#/screens/buy/panels/Caret';
import { SORT_NAMES } from '#/screens/buy/query/sorts';
import { ROW_HEIGHTS } from './rowHeights';

interface GoodsFilterBarProps {
  filters: Filters;
  serverTitle: string;
  panel: Panel | undefined;
  onPressFilterItem: (panel: Panel) => void;
}

const tint = (isLit: boolean) => (isLit ? ThemeColor : Common333333);

export function GoodsFilterBar({ filters, serverTitle, panel, onPressFilterItem }: GoodsFilterBarProps) {
  const chlidTypeTitle = filters.chlidGoodsType?.Name;
  const sortTitle = SORT_NAMES[filters.sortType];
  const filterColor = tint(panel === 'filter' || filterNoZHisValue(filters));

  const item = (opens: Panel, word: string, choice: string | undefined) => {
    const title = choice || word;
    const color = tint(panel === opens || title !== word);
    return (
      <Touchable
        label={title}
        feedback="none"
        aria-expanded={panel === opens}
        onPress={() => onPressFilterItem(opens)}
        style={[styles.item, styles.shared]}
      >
        <Text numberOfLines={1} style={[styles.title, { color }]}>
          {title}
        </Text>
        <Caret open={panel === opens} color={color} />
      </Touchable>
    );
  };

  return (
    <View style={[CommonStyle.viewRow, styles.bar]}>
      {item('route', '区服', serverTitle)}
      {Number(filters.selectGoodType?.IsSubType) === 1 && item('childType', '类型', chlidTypeTitle)}
      {item('price', '价格', priceTitleOf(filters.price))}
      {item('sort', '排序', sortTitle)}
      <Touchable label="筛选" feedback="none" onPress={() => onPressFilterItem('filter')} style={styles.item}>
        <Text style={[styles.title, { color: filterColor }]}>筛选</Text>
        <Funnel size={12} color={filterColor} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: ROW_HEIGHTS.filterBar,
    gap: space.xs,
    paddingHorizontal: 14,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: CommonWhite,
  },
  item: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: space.xxs, paddingTop: 2 },
  shared: { flexGrow: 1, flexShrink: 1 },
  title: { flexShrink: 1, maxWidth: 80, fontSize: fontSize.note },
});
