import { LinearGradient } from 'expo-linear-gradient';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GoodsTitleTag } from '#/components/goods/GoodsTitleTag';
import { Price } from '#/components/goods/Price';
import { GoodsSecurityCode } from '#/core/api/goods/codes';
import type { ShopDetail } from '#/core/api/goods/shopDetail';
import {
  CommonBoderGrayColor,
  CommonF7F8FC,
  CommonLightGrayColor,
  CommonSubTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { hasGuarantee, hasMerchantCover } from '#/core/goods/shopSummary';
import { saveNumber } from '#/core/money/format';
import {
  attributeLineOf,
  hasCompensationBanner,
  showGoodsPrice,
  showsDiscount,
} from '#/screens/goods-detail/detail/facts';

const GOLD = '#F6D7A7';
const BROWN = '#3B2614';

interface PriceBlockProps {
  detail: ShopDetail;
  gameType: string | undefined;
  serverText: string;
}

export function PriceBlock({ detail, gameType, serverText }: PriceBlockProps) {
  const attributes = attributeLineOf(detail);
  const givePG = hasGuarantee(detail, GoodsSecurityCode.PermanentCoverIncluded);

  const content = (
    <View style={styles.content}>
      <View style={styles.priceRow}>
        <Price amount={showGoodsPrice(detail, gameType)} size={28} sign="￥" />
        <Text numberOfLines={2} style={styles.server}>
          {serverText}
        </Text>
      </View>
      {showsDiscount(detail) && (
        <View style={styles.discountRow}>
          <Text style={styles.discount}>{`${saveNumber(detail.Discount, 1)}折`}</Text>
          <Text style={styles.struck}>{`￥${saveNumber(detail.OriginalPrice, 2)}`}</Text>
        </View>
      )}
      <GoodsTitleTag
        comeType={1}
        title={detail.Title}
        dealType={detail.DealType}
        needFavor={hasMerchantCover(detail)}
        givePG={givePG}
        isAutoSend={detail.IsAutoSend}
      />
      {attributes.length > 0 && (
        <View style={styles.attributes}>
          {attributes.map((text, index) => (
            <Text key={index} style={styles.attribute}>
              {text}
              <Text aria-hidden style={styles.separator}>
                {'\u2002|'}
              </Text>
            </Text>
          ))}
        </View>
      )}
    </View>
  );

  return (
    <View style={styles.block}>
      {hasCompensationBanner(detail) ? (
        <CompensationFrame name={givePG ? '永久包赔' : '商家包赔'}>{content}</CompensationFrame>
      ) : (
        content
      )}
    </View>
  );
}

function CompensationFrame({ name, children }: { name: string; children: ReactNode }) {
  return (
    <LinearGradient
      colors={['#5E3D1F', BROWN]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.frame}
    >
      <View style={styles.banner}>
        <ShieldCheck size={20} color={BROWN} fill={GOLD} />
        <Text style={styles.bannerName}>{name}</Text>
        <Text style={styles.bannerPromise}>账号被找回 可申请理赔</Text>
      </View>
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: space.xs, marginHorizontal: space.md },
  frame: { padding: space.xxs, borderRadius: radius.lg + space.xxs },
  banner: { flexDirection: 'row', alignItems: 'center', gap: space.xs, height: 36, paddingHorizontal: 10 },
  bannerName: { flex: 1, fontSize: fontSize.label, fontWeight: '800', letterSpacing: 1, color: GOLD },
  bannerPromise: { fontSize: fontSize.caption, color: GOLD, opacity: 0.85 },
  content: { gap: space.sm, padding: space.md, borderRadius: radius.lg, backgroundColor: CommonWhite },
  priceRow: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  server: { flex: 1, fontSize: fontSize.caption, color: CommonLightGrayColor, textAlign: 'right' },
  discountRow: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  discount: {
    paddingHorizontal: 5,
    borderWidth: 1,
    borderColor: ThemeColor,
    borderRadius: radius.xs,
    fontSize: 11,
    lineHeight: 16,
    color: ThemeColor,
  },
  struck: { fontSize: fontSize.caption, color: CommonLightGrayColor, textDecorationLine: 'line-through' },
  attributes: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 6,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: radius.sm,
    backgroundColor: CommonF7F8FC,
  },
  attribute: { flexShrink: 1, fontSize: fontSize.caption, lineHeight: 20, color: CommonSubTitleGrayColor },
  separator: { color: CommonBoderGrayColor },
});
