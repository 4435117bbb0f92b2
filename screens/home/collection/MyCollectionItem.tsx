import BadgePercent from 'lucide-react-native/icons/badge-percent';
import { StyleSheet, Text, View } from 'react-native';
import { Checkbox } from '#/components/controls/Checkbox';
import { TapArea } from '#/components/controls/TapArea';
import { Touchable } from '#/components/controls/Touchable';
import { GoodsTitleTag } from '#/components/goods/GoodsTitleTag';
import { ThumbnailStrip } from '#/components/goods/row/ThumbnailStrip';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { GoodsDealType, GoodsSecurityCode } from '#/core/api/goods/codes';
import {
  CommonLightGrayColor,
  CommonSubTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, priceFont, radius, space, themeTint } from '#/core/constants/theme';
import { leadingGuarantees } from '#/core/goods/guaranteeLabels';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { saveNumber } from '#/core/money/format';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { type Favourite, locationOf } from './collectionRows';

interface MyCollectionItemProps {
  item: Favourite;
  /** Missing outside manage mode. */
  isTicked: boolean | undefined;
  onToggle: (ShopNumber: string) => void;
}

export function MyCollectionItem({ item, isTicked, onToggle }: MyCollectionItemProps) {
  const isInvalid = Boolean(item.ChangeInfo?.IsChange);
  const open = () => NavigationHelper.goGoodsDetail(item.ShopNumber);

  return (
    <>
      <View style={styles.row}>
        {isTicked !== undefined && (
          <Checkbox
            label={`选择${item.Title}`}
            checked={isTicked}
            size={19}
            onChange={() => onToggle(item.ShopNumber)}
            style={styles.tick}
          />
        )}
        <TapArea onPress={open} style={styles.goods}>
          <Touchable label={item.Title} feedback="none" onPress={open} style={isInvalid && styles.fadedTitle}>
            <GoodsTitleTag
              title={item.Title}
              givePG={leadingGuarantees(item.SecurityList).includes(GoodsSecurityCode.PermanentCoverIncluded)}
              dealType={item.DealType}
              isDesktopIcon={item.IsDesktopIcon}
              isRecommend={item.IsRecommend}
            />
            {item.SubTitle ? (
              <Text numberOfLines={1} style={styles.subTitle}>
                {item.SubTitle}
              </Text>
            ) : null}
          </Touchable>
          <View style={[styles.body, isInvalid && styles.fadedBody]}>
            <ThumbnailStrip
              paths={item.GoodsImgList}
              onPressPicture={(pictures, index) =>
                ImageBrowserTool.showImage(pictures, index, '', '卖家自传截图')
              }
            />
            <Text numberOfLines={1} style={styles.note}>
              {locationOf(item)}
            </Text>
            <PriceLine item={item} />
          </View>
          {isInvalid && (
            <View style={styles.over}>
              <Text style={styles.invalid}>已失效</Text>
            </View>
          )}
        </TapArea>
      </View>
      <CommonSeparator leftMargin={space.lg} rightMargin={space.lg} />
    </>
  );
}

function PriceLine({ item }: { item: Favourite }) {
  return (
    <View style={styles.line}>
      <Text style={styles.price}>
        <Text style={styles.sign}>{'¥ '}</Text>
        {saveNumber(item.PromotionPrice, 2)}
      </Text>
      {Number(item.DealType) === GoodsDealType.FirstCharge && (
        <>
          <View style={styles.discount}>
            <BadgePercent size={11} color={ThemeColor} />
            <Text style={styles.discountText}>{`${saveNumber(item.Discount, 1)}折`}</Text>
          </View>
          <Text style={[styles.note, styles.struck]}>{`¥ ${saveNumber(item.OriginalPrice, 2)}`}</Text>
        </>
      )}
      <Text style={[styles.note, styles.stock]}>{`库存${item.Count ?? 0}件`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tick: { paddingLeft: space.lg },
  goods: { flex: 1, paddingHorizontal: space.lg, paddingVertical: 14, gap: space.sm },
  subTitle: { marginTop: space.xxs, fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
  body: { gap: space.sm },
  fadedTitle: { opacity: 0.5 },
  fadedBody: { opacity: 0.4 },
  note: { fontSize: fontSize.caption, color: CommonLightGrayColor },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  price: { ...priceFont, fontSize: fontSize.heading, color: ThemeColor },
  sign: { fontSize: fontSize.caption },
  discount: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xxs,
    paddingHorizontal: space.xs,
    borderRadius: radius.xs,
    backgroundColor: themeTint,
  },
  discountText: { fontSize: 11, lineHeight: 16, color: ThemeColor },
  struck: { textDecorationLine: 'line-through' },
  stock: { marginLeft: 'auto' },
  over: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  invalid: {
    paddingHorizontal: space.lg,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: 'rgba(85,85,85,0.8)',
    fontSize: fontSize.note,
    lineHeight: 28,
    color: CommonWhite,
  },
});
