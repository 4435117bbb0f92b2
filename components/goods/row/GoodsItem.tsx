import { StyleSheet, Text, View } from 'react-native';
import { TapArea } from '#/components/controls/TapArea';
import { Touchable } from '#/components/controls/Touchable';
import { GoodsMoneyView } from '#/components/goods/GoodsMoneyView';
import { GoodsTitleTag } from '#/components/goods/GoodsTitleTag';
import { MerchantBand } from '#/components/goods/MerchantBand';
import { TitleTag } from '#/components/goods/TitleTag';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonLightGrayColor, CommonSubTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import type { GoodsItemData } from '#/core/goods/goodsItem';
import { isCoins } from '#/core/goods/shopSummary';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { GuaranteePills } from './GuaranteePills';
import { ThumbnailStrip, type ThumbnailStripProps } from './ThumbnailStrip';

interface GoodsItemProps extends Omit<ThumbnailStripProps, 'paths'> {
  /** From `toGoodsItem`. Leave out the properties that the list must not show. */
  item: GoodsItemData;
  /** Called for every tap on the row, a picture or a guarantee. */
  onActivity?: () => void;
}

/**
 * A full-width goods row with screenshots, guarantees and a hairline below. A tap opens the goods' page, except for
 * coins, which have none.
 */
export function GoodsItem({ item, thumbnailSize, onPressPicture, onActivity }: GoodsItemProps) {
  function openDetail() {
    const opening = NavigationHelper.goGoodsDetail(item.ShopNumber);
    onActivity?.();
    return opening;
  }
  const open = isCoins(item) ? undefined : openDetail;

  const heading = (
    <>
      <GoodsTitleTag
        title={item.Title}
        dealType={item.DealType}
        needFavor={item.needFavor}
        givePG={item.GivePG}
        isAutoSend={item.IsAutoSendShop}
        isDesktopIcon={item.IsDesktopIcon}
        isRecommend={item.IsRecommend}
        isRbbp={item.IsRbbp}
        showEnd={Boolean(item.ShowSuffix)}
      />
      {item.SubTitle ? (
        <Text numberOfLines={1} style={styles.subTitle}>
          {item.SubTitle}
        </Text>
      ) : null}
    </>
  );

  return (
    <>
      <TapArea onPress={open} style={styles.row}>
        {item.IsMerchant ? <MerchantBand style={styles.band} /> : null}
        {open ? (
          <Touchable label={item.Title} feedback="none" onPress={open} style={styles.heading}>
            {heading}
          </Touchable>
        ) : (
          <View style={styles.heading}>{heading}</View>
        )}
        <ThumbnailStrip
          paths={item.GoodsImgList}
          thumbnailSize={thumbnailSize}
          onPressPicture={(pictures, index) => {
            onActivity?.();
            onPressPicture(pictures, index);
          }}
        />
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.place}>
            {item.qufuInfo}
          </Text>
          {item.isHt && <TitleTag name="ht" />}
          <Text style={styles.stock}>{`库存${item.Count ?? 0}件`}</Text>
        </View>
        <View style={styles.line}>
          <GoodsMoneyView
            promotionPrice={item.PromotionPrice}
            gameType={item.Type}
            originalPrice={item.OriginalPrice}
            discount={item.Discount}
          />
          <GuaranteePills item={item} onPressTag={onActivity} />
        </View>
      </TapArea>
      <CommonSeparator />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
    gap: space.sm,
    backgroundColor: CommonWhite,
  },
  band: { paddingHorizontal: space.sm, borderRadius: radius.sm },
  heading: { gap: space.xxs },
  subTitle: { fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  place: { flexShrink: 1, fontSize: fontSize.caption, color: CommonLightGrayColor },
  stock: { flexShrink: 0, marginLeft: 'auto', fontSize: fontSize.caption, color: CommonLightGrayColor },
});
