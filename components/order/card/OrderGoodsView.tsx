import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CommonF7F8FC, CommonSubTitleGrayColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import type { NamedOrder } from '#/core/orders/gameNames';
import { getOrderStr } from '#/core/orders/statusWords';
import { isFilled } from '#/core/validation/emptiness';
import { GoodsLine, TEXT_INDENT } from './GoodsLine';
import { OrderFooterView } from './OrderFooterView';
import { OrderHeaderView } from './OrderHeaderView';

interface OrderGoodsViewProps {
  item?: Partial<NamedOrder>;
  /** Show the first line's role name and game account. */
  rouleShow?: boolean;
  accountShow?: boolean;
  /** The compact form, without the header and the total. */
  isOrder?: boolean;
}

/** One order. It has no padding, background or touch of its own: those belong to what surrounds it. */
export function OrderGoodsView({ item = {}, rouleShow, accountShow, isOrder = false }: OrderGoodsViewProps) {
  const lines = item.Goods ?? [];
  const first = lines[0];

  return (
    <View style={styles.stack}>
      {!isOrder && (
        <OrderHeaderView
          dealType={first?.DealType}
          title={`${item.gameName ?? ''}-${item.gameType ?? ''}`}
          state={getOrderStr(item.Status)}
        />
      )}
      {lines.map((line, position) => (
        <GoodsLine key={`${line.GoodsId} ${String(position)}`} line={line} isCompact={isOrder} />
      ))}
      {rouleShow && <Chip label="角色名称：" value={first?.RoleName} />}
      {accountShow && <Chip label="游戏账号：" value={first?.GameAccount} />}
      {!isOrder && <OrderFooterView total={item.Price} spaced />}
    </View>
  );
}

function Chip({ label, value }: { label: string; value?: string }) {
  const { width } = useWindowDimensions();
  if (!isFilled(value)) return null;
  return (
    <View style={[styles.chip, { maxWidth: width - 120 }]}>
      <Text numberOfLines={1} ellipsizeMode="clip" style={styles.chipText}>
        {label + value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { gap: 10 },
  chip: {
    alignSelf: 'flex-start',
    marginLeft: TEXT_INDENT,
    marginTop: -space.xs,
    paddingHorizontal: space.sm,
    paddingVertical: 3,
    borderRadius: radius.pill,
    backgroundColor: CommonF7F8FC,
  },
  chipText: { fontSize: 11, color: CommonSubTitleGrayColor },
});
