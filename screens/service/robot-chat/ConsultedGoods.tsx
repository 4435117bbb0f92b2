import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { GoodsMoneyView } from '#/components/goods/GoodsMoneyView';
import { GoodsTitleTag } from '#/components/goods/GoodsTitleTag';
import { Picture } from '#/components/picture/Picture';
import { preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { ShopState, shopDetailApi } from '#/core/api/goods/shopDetail';
import { CommonPlateGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';
import { watermarked } from '#/core/goods/pictures';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { returnTo } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';

/** Goods in these states have no page to lead to. */
const WITHOUT_PAGE: (ShopState | undefined)[] = [ShopState.AwaitingReview, ShopState.Rejected];

/** The goods that a consultation is about. */
export function ConsultedGoods({ goodsNum }: { goodsNum: string }) {
  const goods = useLoad(
    (options) => call(shopDetailApi.get, { ShopNumber: goodsNum }, { ...options, quiet: true }),
    { key: goodsNum },
  );
  const detail = WITHOUT_PAGE.includes(goods.data?.ShopState) ? undefined : goods.data;
  const pictures = useLoad((options) => call(preSalesChatApi.pictures, { ShopNos: [goodsNum] }, options), {
    key: goodsNum,
    enabled: Boolean(detail),
  });

  const openGoods = useSubmitLock(() => {
    const isThere = returnTo('GoodsDetail', ({ ShopNumber }) => ShopNumber === goodsNum);
    if (!isThere) return NavigationHelper.goGoodsDetail(goodsNum);
  });

  if (!detail) return null;
  return (
    <Touchable label="查看详情" feedback="highlight" onPress={openGoods} style={styles.card}>
      <Picture uri={watermarked(pictures.data?.[0]?.GoodImgUrl)} style={styles.picture} />
      <View style={styles.texts}>
        <GoodsTitleTag dealType={detail.DealType} title={detail.Title} numberOfLines={1} />
        <View style={styles.foot}>
          <GoodsMoneyView
            promotionPrice={detail.PromotionPrice}
            gameType={detail.Type}
            originalPrice={detail.OriginalPrice}
            discount={detail.Discount}
            rmbSize={18}
            rmbWeight="900"
          />
          <View style={styles.pill}>
            <Text style={styles.pillText}>查看详情</Text>
          </View>
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: space.lg,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: CommonPlateGrayColor,
    backgroundColor: CommonWhite,
  },
  picture: { width: 50, height: 50, borderRadius: radius.sm },
  texts: { flex: 1, gap: space.xs },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.sm },
  pill: { paddingHorizontal: 10, paddingVertical: 5, borderRadius: radius.pill, backgroundColor: themeTint },
  pillText: { fontSize: fontSize.caption, lineHeight: 14, color: ThemeColor },
});
