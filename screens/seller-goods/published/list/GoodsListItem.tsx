import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Price } from '#/components/goods/Price';
import { CardChip } from '#/components/order/card/CardChip';
import type { CardToggles } from '#/components/order/card/CardToggleRow';
import { GoodsLine, TEXT_INDENT } from '#/components/order/card/GoodsLine';
import { OrderCard } from '#/components/order/card/OrderCard';
import { OrderHeaderView } from '#/components/order/card/OrderHeaderView';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { OrderDealType, PublishedGoodsStatus } from '#/core/api/order/codes';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';
import { getTimeDifference } from '#/core/dates/spans';
import { publishedAs } from '#/core/orders/dealTypeWords';
import { getGoodsStr } from '#/core/orders/statusWords';
import type { NamedGoods } from './loadGoods';

/** Days until the last day begins, at its midnight in UTC. */
const daysLeft = ({ ExpireDate = '' }: NamedGoods) =>
  Math.max(0, getTimeDifference(`${ExpireDate.slice(0, 10)}T00:00:00Z`));

/** Whether the row opens a page. For coins there is only the one that says they are under review. */
const hasPage = ({ goodsProperty, Status }: NamedGoods) =>
  goodsProperty !== GoodsTypeProperty.Coins || Status === PublishedGoodsStatus.AwaitingReview;

interface GoodsListItemProps {
  goods: NamedGoods;
  toggles: CardToggles;
  /** Takes the place of price and stock while they are being changed. */
  fields?: ReactNode;
  bar: ReactNode;
  onPress: () => void;
}

export function GoodsListItem({ goods, toggles, fields, bar, onPress }: GoodsListItemProps) {
  const isAccount = goods.DealType === OrderDealType.Account;
  const details = (
    <>
      {goods.IsCashPledge && (
        <Text style={styles.deposit}>
          押金：
          <Price amount={goods.CashPledge} size={fontSize.body} spaced />
        </Text>
      )}
      {toggles.rouleShow && <CardChip label="角色名称：" value={goods.RoleName} />}
      {toggles.accountShow && isAccount && <CardChip label="游戏账号：" value={goods.AccountNo} />}
    </>
  );

  return (
    <OrderCard
      testID={`goods-${goods.GoodsNumber}`}
      onPress={hasPage(goods) ? onPress : undefined}
      foot={
        <>
          {fields && (
            <View style={styles.stack}>
              {fields}
              {details}
            </View>
          )}
          {bar}
        </>
      }
    >
      <View style={styles.stack}>
        <OrderHeaderView
          dealType={publishedAs(goods.DealType)}
          title={[goods.gameName, goods.gameType].filter(Boolean).join('-')}
          state={getGoodsStr(goods.Status)}
        />
        <GoodsLine
          line={{
            Title: goods.Title ?? '',
            DealPrice: goods.UnitPrice ?? 0,
            GoodsCount: goods.Inventory,
            route: goods.route,
            icon: goods.icon,
          }}
          note={`${daysLeft(goods)}天`}
          hidesFigures={fields !== undefined}
        />
        {!fields && details}
      </View>
    </OrderCard>
  );
}

const styles = StyleSheet.create({
  stack: { gap: 10 },
  deposit: { marginLeft: TEXT_INDENT, fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
});
