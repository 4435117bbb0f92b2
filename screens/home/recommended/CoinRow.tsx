import { StyleSheet, Text, View } from 'react-native';
import { AttributeChip } from '#/components/goods/AttributeChip';
import { CoinTerms } from '#/components/goods/CoinTerms';
import { GoodsTag } from '#/components/goods/GoodsTag';
import { TitleTag } from '#/components/goods/TitleTag';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonLightGrayColor, CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { RecommendGoodsItem } from './recommendedRow';

/** Game coins have no detail page: only the button does anything. */
export function CoinRow({
  item,
  onBuy,
}: {
  item: RecommendGoodsItem;
  onBuy: (item: RecommendGoodsItem) => void;
}) {
  return (
    <>
      <View style={styles.row}>
        <View style={styles.header}>
          <View style={styles.heading}>
            <Text numberOfLines={2} style={styles.title}>
              {item.Title}
            </Text>
            {item.DeliveryTime ? <Text style={styles.delivery}>{item.DeliveryTime}</Text> : null}
          </View>
          {item.isHt && <TitleTag name="ht" />}
        </View>
        <View style={styles.tags}>
          <GoodsTag
            dealType={item.DealType}
            needFavor={item.needFavor}
            isAutoSend={item.IsAutoSendOpen && item.IsAutoSendShop}
            givePG={item.GivePG}
            isDesktopIcon={item.IsDesktopIcon}
            isRecommend={item.IsRecommend}
            isRbbp={item.IsRbbp}
          />
          <AttributeChip text={item.SubTitle} />
        </View>
        <CoinTerms
          stock={`库存: ${item.Count ?? 0}件`}
          place={item.qufuInfo}
          unitsPerYuan={item.UnitPrice1}
          yuanPerUnit={item.UnitPrice2}
          onBuy={() => onBuy(item)}
        />
      </View>
      <CommonSeparator />
    </>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: space.lg, paddingVertical: space.md, gap: 6, backgroundColor: CommonWhite },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  heading: { flex: 1 },
  title: { fontSize: fontSize.title, lineHeight: 22, fontWeight: 'bold', color: CommonTitleGrayColor },
  delivery: { fontSize: fontSize.caption, color: CommonLightGrayColor },
  // Every tag brings a margin on its left.
  tags: { flexDirection: 'row', alignItems: 'center', gap: 5, marginLeft: -5 },
});
