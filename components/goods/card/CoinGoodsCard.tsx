/*
 * Shows a game-coin item without a picture: the title with its delivery time, a line of tags with
 * the attributes, and the terms at the foot. The header draws the title itself, so the tag view is
 * told to leave it out. The card has no press that opens a detail page; the buy button leads on,
 * and its presses pass a throttle before they reach `gotoBuyCoin`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AttributeChip } from '#/components/goods/AttributeChip';
import { CoinTerms } from '#/components/goods/CoinTerms';
import { TitleTag } from '#/components/goods/TitleTag';
import { marksJoinedServer } from '#/components/goods/titleTags';
import { CommonBoderGrayColor, CommonLightGrayColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { ListedGoods } from '#/core/goods/interworking';
import { deliverTime, unitsPerYuanText, yuanPerUnitText } from '#/core/goods/shopSummary';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { NewGoodsTagView } from './NewGoodsTagView';
import { surface } from './surface';

const BUY_WAIT_MS = 1500;

interface CoinGoodsCardProps {
  item: ListedGoods;
  serverText: string;
  attrs: string;
  /**
   * Without it the button is still drawn, but a press leads nowhere.
   */
  gotoBuyCoin?: (item: ListedGoods) => void;
}

export function CoinGoodsCard({ item, serverText, attrs, gotoBuyCoin }: CoinGoodsCardProps) {
  // Without the throttle a quick double tap would call `gotoBuyCoin` twice.
  const buy = useThrottledPress(() => gotoBuyCoin?.(item), BUY_WAIT_MS);
  const delivery = deliverTime(item.DeliveryTime);

  // A ratio is worked out only when both its numbers are there and not 0. A `NumUnit` of 0 blanks
  // both ratios, while a missing `SinglePrice` blanks only the second. A missing `Count` reads as
  // 库存：0件.
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <View style={styles.heading}>
          <Text numberOfLines={2} style={styles.title}>
            {item.Title}
          </Text>
          {delivery ? (
            <>
              <View style={styles.divider} />
              <Text style={styles.delivery}>{delivery}</Text>
            </>
          ) : null}
        </View>
        {marksJoinedServer(item) && <TitleTag name="ht" />}
      </View>
      <NewGoodsTagView
        item={item}
        showTitle={false}
        childItem={<AttributeChip text={attrs} />}
        containerStyle={styles.tags}
      />
      <CoinTerms
        stock={`库存：${item.Count ?? 0}件`}
        place={serverText}
        unitsPerYuan={item.SingleUnit && item.NumUnit ? unitsPerYuanText(item) : ''}
        yuanPerUnit={item.SinglePrice && item.NumUnit ? yuanPerUnitText(item) : ''}
        onBuy={buy}
      />
    </View>
  );
}

/**
 * The title may shrink and the delivery time may not, so a long title wraps and the time stays
 * whole.
 */
const styles = StyleSheet.create({
  card: { ...surface, padding: space.md, gap: space.xs },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  heading: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.sm },
  title: {
    flexShrink: 1,
    fontSize: fontSize.title,
    lineHeight: 22,
    fontWeight: 'bold',
    color: CommonTitleGrayColor,
  },
  divider: { width: 1, height: 10, backgroundColor: CommonBoderGrayColor },
  delivery: { flexShrink: 0, fontSize: fontSize.caption, color: CommonLightGrayColor },
  tags: { marginLeft: 2 },
});
