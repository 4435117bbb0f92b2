import { StyleSheet, Text, View } from 'react-native';
import { Price } from '#/components/goods/Price';
import { Card } from '#/components/layout/Card';
import { LoadState } from '#/components/lists/LoadState';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import {
  CommonLightGrayColor,
  CommonPlateGrayColor,
  CommonSubTitleGrayColor,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';
import { watermarked } from '#/core/goods/pictures';
import { Stepper } from '#/screens/order-confirm/frame/Stepper';
import { isAccount, isCoins, rateLine } from '#/screens/order-confirm/ordinary/rules';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';
import type { Pricing } from '#/screens/order-confirm/ordinary/usePricing';

interface GoodsCardProps {
  ordered: OrderedGoods;
  pricing: Pricing;
  total: string;
}

/** What is bought, how much of it, and for what total. */
export function GoodsCard({ ordered, pricing, total: sum }: GoodsCardProps) {
  const { record, game, opening } = ordered;
  if (!record) return <LoadState status={opening.status} onRetry={opening.reload} style={styles.absent} />;

  const isKnown = Boolean(game?.property);
  const isEquipment = game?.property === GoodsTypeProperty.Equipment;
  const { types = [], servers = [] } = game ?? {};
  // For equipment with a subtitle, the goods types stand before the subtitle.
  const subTitle = record.SubTitle && [...(isEquipment ? types : []), record.SubTitle].join(' | ');
  const place = isEquipment ? servers : [...types, ...servers];
  const total = (
    <Text style={styles.total}>
      实付款
      <Price amount={sum} />
    </Text>
  );

  return (
    <Card>
      <View style={styles.goods}>
        {isKnown && !isCoins(game) && (
          <Picture uri={watermarked(record.ShopFirstImg) ?? game?.icon} style={styles.picture} />
        )}
        <View style={styles.texts}>
          <Text numberOfLines={1} style={CommonStyle.text15DefaultBoldStyle}>
            {record.Title}
          </Text>
          {isCoins(game) && <Text style={styles.rate}>{rateLine(record)}</Text>}
          {subTitle ? (
            <Text numberOfLines={1} style={styles.badge}>
              {subTitle}
            </Text>
          ) : null}
          <View style={styles.info}>
            <Text numberOfLines={1} style={[styles.grey, styles.route]}>
              {place.join(' | ')}
            </Text>
            {isAccount(game) ? total : <Text style={styles.grey}>{`库存 ${pricing.stock}`}</Text>}
          </View>
        </View>
      </View>
      {isKnown && !isAccount(game) && (
        <View style={[CommonStyle.viewRowBetween, styles.priceRow]}>
          {total}
          <Stepper
            label="购买数量"
            count={pricing.count}
            least={1}
            stock={pricing.stock}
            leastToast="最少购买1件哦"
            {...pricing.counting}
          />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  absent: { paddingTop: space.xxl },
  goods: { flexDirection: 'row', gap: 10 },
  picture: { width: 72, height: 72, borderRadius: radius.md },
  texts: { flex: 1, justifyContent: 'space-between', gap: 6 },
  rate: { fontSize: fontSize.caption, color: ThemeColor },
  badge: {
    maxWidth: '100%',
    alignSelf: 'flex-start',
    paddingHorizontal: space.xs,
    paddingVertical: 1,
    borderRadius: radius.xs,
    backgroundColor: themeTint,
    fontSize: 11,
    color: ThemeColor,
    overflow: 'hidden',
  },
  // On a narrow phone the total takes a line of its own, rather than hide the server.
  info: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'baseline',
    columnGap: space.sm,
  },
  grey: { fontSize: fontSize.caption, color: CommonLightGrayColor },
  route: { flexGrow: 1, maxWidth: '100%' },
  total: { fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
  priceRow: {
    marginTop: space.md,
    paddingTop: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: CommonPlateGrayColor,
  },
});
