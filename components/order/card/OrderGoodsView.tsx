import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { DealTypeText } from '#/components/order/DealTypeText';
import { OrderStateView } from '#/components/order/OrderStateView';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { OrderDealType } from '#/core/api/order/codes';
import {
  CommonF7F8FC,
  CommonSubTitleGrayColor,
  CommonTitleGrayColor,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, priceFont, radius, space } from '#/core/constants/theme';
import { saveNumber } from '#/core/money/format';
import type { NamedOrder } from '#/core/orders/gameNames';
import { getOrderStr } from '#/core/orders/statusWords';
import { isFilled } from '#/core/validation/emptiness';
import { GoodsLine, TEXT_INDENT } from './GoodsLine';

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
        <View style={[CommonStyle.viewRow, styles.header]}>
          <DealTypeText dealType={first ? first.DealType : OrderDealType.SellerDelivery} />
          <Text numberOfLines={1} style={styles.game}>
            {`${item.gameName ?? ''}-${item.gameType ?? ''}`}
          </Text>
          <OrderStateView state={getOrderStr(item.Status)} />
        </View>
      )}
      {lines.map((line, position) => (
        <GoodsLine key={`${line.GoodsId} ${String(position)}`} line={line} isCompact={isOrder} />
      ))}
      {rouleShow && <Chip label="角色名称：" value={first?.RoleName} />}
      {accountShow && <Chip label="游戏账号：" value={first?.GameAccount} />}
      {!isOrder && <Total text={saveNumber(item.Price, 2)} />}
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

function Total({ text }: { text: string }) {
  return (
    <Text style={styles.total}>
      合计：
      <Text style={styles.amount}>
        {'¥ '}
        <Text style={styles.whole}>{text.slice(0, -3)}</Text>
        {text.slice(-3)}
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  stack: { gap: 10 },
  header: { gap: 6, marginBottom: space.xxs },
  game: { flex: 1, fontSize: fontSize.body, fontWeight: '600', color: CommonTitleGrayColor },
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
  total: { fontSize: fontSize.body, color: CommonTitleGrayColor, textAlign: 'right' },
  amount: { ...priceFont, color: ThemeColor },
  whole: { fontSize: fontSize.heading },
});
