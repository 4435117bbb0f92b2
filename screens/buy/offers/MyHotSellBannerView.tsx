import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { Fragment, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonBoderGrayColor, CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { useMouseDrag } from '#/core/platform/gestures/mouseDrag';
import { createAutoAdvance } from './autoAdvance';
import type { Channel, Offer } from './channels';
import { OFFER_ROW_HEIGHT, OfferRow } from './OfferRow';
import { getSwiperItem, OFFERS_PER_PAGE } from './offerRules';
import { useOfferTrade } from './useOfferTrade';

const LINE_INSET = 25;
/** The panel's margins, by which the banner's width is estimated until it has been measured. */
const PANEL_MARGINS = 32;

interface MyHotSellBannerViewProps {
  shopList: readonly Offer[];
  type: Channel;
  gameId: string;
}

/** The offers of one channel, three to a page. A new list or channel resets the page and the quantities. */
export function MyHotSellBannerView({ shopList, type, gameId }: MyHotSellBannerViewProps) {
  const trade = useOfferTrade(type, gameId);
  const window = useWindowDimensions();
  const [measured, setMeasured] = useState(0);
  const [shown, setShown] = useState({ shopList, edition: 0 });
  if (shown.shopList !== shopList) setShown({ shopList, edition: shown.edition + 1 });

  return (
    // Ignore a width of 0: older browsers take a screen behind another one out of the layout.
    <View onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setMeasured(layout.width)}>
      <Pager
        key={`${type} ${shown.edition}`}
        pages={getSwiperItem(shopList)}
        type={type}
        width={measured || window.width - PANEL_MARGINS}
        onTrade={trade}
      />
    </View>
  );
}

interface PagerProps {
  pages: Offer[][];
  type: Channel;
  width: number;
  onTrade: (offer: Offer, quantity: string) => void;
}

function Pager({ pages, type, width, onTrade }: PagerProps) {
  const list = useRef<FlatList<Offer[]>>(null);
  const [page, setPage] = useState(0);
  const [auto] = useState(createAutoAdvance);
  useMouseDrag(list, 'x');

  const isInFront = useScreenFocused();
  const advance = useEffectEvent(() => {
    if (!isInFront) return;
    list.current?.scrollToOffset({ offset: ((page + 1) % pages.length) * width, animated: true });
  });
  useEffect(() => auto.swiperInterval(() => advance()), [auto]);

  // A browser reports no end of momentum, so the page is read from the offset.
  function followScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const reached = Math.round(nativeEvent.contentOffset.x / width);
    if (reached === page) return;
    auto.loseTouch();
    setPage(reached);
  }

  const renderPage = ({ item: offers, index }: { item: Offer[]; index: number }) => (
    <View style={[styles.page, pages.length > 1 && styles.fullPage, { width }]}>
      {offers.map((offer, row) => (
        <Fragment key={row}>
          {row > 0 && <CommonSeparator leftMargin={LINE_INSET} rightMargin={LINE_INSET} />}
          <OfferRow offer={offer} type={type} onTyping={auto.setTyping} onTrade={onTrade} />
        </Fragment>
      ))}
      {index === pages.length - 1 && <Vacancy />}
    </View>
  );

  return (
    <View
      onTouchStart={auto.startTouch}
      onTouchEnd={auto.endTouch}
      onTouchCancel={auto.endTouch}
      onPointerDown={auto.startTouch}
      onPointerUp={auto.endTouch}
      onPointerLeave={auto.loseTouch}
    >
      <FlatList
        ref={list}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        data={pages}
        renderItem={renderPage}
        getItemLayout={(_pages, index) => ({ index, length: width, offset: index * width })}
        initialNumToRender={3}
        windowSize={7}
        scrollEventThrottle={50}
        onScroll={followScroll}
        onMomentumScrollEnd={auto.endTouch}
      />
      {pages.length > 1 && (
        <View accessible role="img" aria-label={`第${page + 1}页，共${pages.length}页`} style={styles.dots}>
          {pages.map((_offers, index) => (
            <View key={index} style={[styles.dot, index === page && styles.currentDot]} />
          ))}
        </View>
      )}
    </View>
  );
}

/** Invites the user to become a merchant. */
function Vacancy() {
  return (
    <Touchable
      label="虚位以待"
      onPress={() => CommonURLHandler.openURL('merchant_applylist')}
      style={styles.vacancy}
    >
      <CirclePlus size={16} color={CommonLightGrayColor} />
      <Text style={styles.vacancyText}>虚位以待</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: space.sm },
  fullPage: { height: OFFERS_PER_PAGE * OFFER_ROW_HEIGHT + space.md, paddingBottom: 10 },
  vacancy: {
    flexGrow: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    marginHorizontal: space.lg,
    marginVertical: 6,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: CommonBoderGrayColor,
    borderRadius: radius.md,
  },
  vacancyText: { fontSize: fontSize.note, color: CommonLightGrayColor },
  dots: {
    position: 'absolute',
    bottom: 6,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.xs,
    pointerEvents: 'none',
  },
  dot: { width: 4, height: 4, borderRadius: radius.pill, backgroundColor: CommonBoderGrayColor },
  currentDot: { width: 12, backgroundColor: ThemeColor },
});
