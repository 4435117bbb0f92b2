/*
 * Draws the row of pills below the title, each opening one drop-down and showing the choice in
 * force as its text. It keeps no state.
 */
import { StyleSheet, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { EXCHANGE_ATTRIBUTE } from '#/core/api/goods/shopAttributes';
import { space } from '#/core/constants/theme';
import { sortNameOf } from '#/screens/buy/legacy-list/filters';
import type { LegacyListState, Panel } from '#/screens/buy/legacy-list/useLegacyList';
import { FliterTitleItem } from './FliterTitleItem';

/**
 * `GoodsList` subtracts this from the drop-down offset to get the height of its title.
 */
export const FILTER_BAR_HEIGHT = 54;

export function FilterBar({ state: { filters, exchange, panel, openPanel } }: { state: LegacyListState }) {
  // One panel name decides both what a press opens and when the pill counts as open, so the two
  // cannot drift apart.
  const chip = (opens: Panel, title: string) => (
    <FliterTitleItem
      title={title}
      isShow={panel === opens}
      itemStyle={styles.chip}
      onClickFliter={() => openPanel(opens)}
    />
  );

  // Without exchange options that pill is left out, and the others share its width.
  return (
    <View style={[CommonStyle.viewRow, styles.bar]}>
      {chip('goodsType', filters.type.goodsType)}
      {chip('server', filters.server.gameServeName)}
      {exchange.options.length > 0 && chip('exchange', filters.exchange?.label ?? EXCHANGE_ATTRIBUTE)}
      {chip('sort', sortNameOf(filters))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: FILTER_BAR_HEIGHT, paddingHorizontal: space.sm },
  chip: { flex: 1 },
});
