/*
 * Draws one offer as a row: title and state badge on top, then the picture beside two lines of
 * stock and price, then the children that the parent passes in. The price appears in both
 * directions, as units for one yuan and as yuan for one unit. The second direction comes from the
 * setup, so a list can bring its own way to work it out.
 */
import PackageCheck from 'lucide-react-native/icons/package-check';
import PackageX from 'lucide-react-native/icons/package-x';
import Store from 'lucide-react-native/icons/store';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { smallRendition } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { OfferStatus } from '#/core/api/goods/merchantOffers';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { unitsPerYuanOf } from '#/screens/merchant-malls/offers/prices';
import { type AnyOffer, type Named, numberOf, type OfferListSetup, stockOf } from './setup';

interface OfferItemProps<Offer extends AnyOffer> {
  offer: Named<Offer>;
  setup: OfferListSetup<Offer>;
  /** Shown at the foot of the row. */
  children: ReactNode;
}

/**
 * Keyed by the texts that a setup may give as `onShelfState`. A further text in that type needs an
 * icon here too, or `OfferItem` no longer compiles.
 */
const ON_SHELF_ICONS = { 正在收货: PackageCheck, 正在出售: Store };

export function OfferItem<Offer extends AnyOffer>({ offer, setup, children }: OfferItemProps<Offer>) {
  // The default keeps a missing `Unit` from being printed as "undefined" by the three template
  // strings below.
  const { GameTitle, Icon, Unit = '' } = offer;
  // With the unit 万金 and 100 units for one yuan, the price lines read `1元=100.0000万金` and `1万金=
  // 0.0100元`. A missing stock shows as 0. The test ID carries the offer's number, by which tests
  // find one row among several.
  return (
    <View testID={`offer-${numberOf(offer)}`} style={styles.item}>
      <View style={styles.head}>
        <Text style={[CommonStyle.text14BoldDefaultStyle, styles.title]}>{GameTitle}</Text>
        <StateBadge onShelf={offer.Status === OfferStatus.OnShelf ? setup.onShelfState : undefined} />
      </View>
      <View style={styles.facts}>
        <Picture uri={setup.hasSmallPictures ? smallRendition(Icon) : Icon} style={styles.picture} />
        <View style={styles.lines}>
          <View style={styles.line}>
            <Text style={CommonStyle.text12LightStyle}>库存</Text>
            <Text numberOfLines={1} style={[CommonStyle.text14BoldDefaultStyle, styles.price]}>
              {`1元=${unitsPerYuanOf(offer)}${Unit}`}
            </Text>
          </View>
          <View style={styles.line}>
            <Text style={CommonStyle.text13DefaultStyle}>{`${stockOf(offer) ?? 0}${Unit}`}</Text>
            <Text numberOfLines={1} style={[CommonStyle.text12LightStyle, styles.price]}>
              {`1${Unit}= ${setup.yuanPerUnit(offer)}元`}
            </Text>
          </View>
        </View>
      </View>
      {children}
    </View>
  );
}

/**
 * `undefined` stands for every status but on-shelf, so an offer with status 3 also gets the grey
 * badge with 商品下架.
 */
function StateBadge({ onShelf }: { onShelf: keyof typeof ON_SHELF_ICONS | undefined }) {
  const Sign = onShelf ? ON_SHELF_ICONS[onShelf] : PackageX;
  const color = onShelf ? ThemeColor : CommonLightGrayColor;
  return (
    <View style={styles.badge}>
      <Sign size={14} color={color} />
      <Text style={[styles.state, { color }]}>{onShelf ?? '商品下架'}</Text>
    </View>
  );
}

/**
 * `title` takes the free width and so pushes the badge to the right edge. `price` may shrink, so a
 * long price is cut within its one line and leaves room for its neighbour.
 */
const styles = StyleSheet.create({
  item: { gap: space.md, padding: space.md },
  head: { flexDirection: 'row', gap: space.sm },
  title: { flex: 1, lineHeight: 20 },
  badge: { flexDirection: 'row', alignItems: 'center', gap: space.xs, height: 20 },
  state: { fontSize: fontSize.caption },
  facts: { flexDirection: 'row', gap: space.md },
  picture: { width: 60, height: 60, borderRadius: radius.lg },
  lines: { flex: 1, justifyContent: 'space-evenly' },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: space.sm },
  price: { flexShrink: 1 },
});
