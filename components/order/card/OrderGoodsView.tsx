import { StyleSheet, View } from 'react-native';
import type { NamedOrder } from '#/core/orders/gameNames';
import { getOrderStr } from '#/core/orders/statusWords';
import { surchargeNote } from '#/core/orders/surcharge';
import { CardChip } from './CardChip';
import { GoodsLine } from './GoodsLine';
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

/** One order. The parent adds the padding, the background and the touch handling. */
export function OrderGoodsView({ item = {}, rouleShow, accountShow, isOrder = false }: OrderGoodsViewProps) {
  const lines = item.Goods ?? [];
  const first = lines[0];

  return (
    <View style={styles.stack}>
      {!isOrder && (
        <OrderHeaderView
          dealType={first?.DealType}
          title={[item.gameName, item.gameType].filter(Boolean).join('-')}
          state={getOrderStr(item.Status)}
        />
      )}
      {lines.map((line, position) => (
        <GoodsLine key={`${line.GoodsId} ${String(position)}`} line={line} isCompact={isOrder} />
      ))}
      {rouleShow && <CardChip label="角色名称：" value={first?.RoleName} />}
      {accountShow && <CardChip label="游戏账号：" value={first?.GameAccount} />}
      {!isOrder && <OrderFooterView total={item.Price} note={surchargeNote(item)} spaced />}
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { gap: 10 },
});
