/*
 * Shows the goods below a header of offers and corrects what the list says about its own state.
 * The header reports whether it has offers, and a timer limits the first spinner. Both feed into
 * the status and footer that go to the scroller in a copy, while the pager's own object stays as
 * it is.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { GoodsItem } from '#/components/goods/row/GoodsItem';
import { useScreenshotViewer } from '#/components/goods/useScreenshotViewer';
import type { GoodsItemData } from '#/core/goods/goodsItem';
import { FooterState } from '#/core/hooks/pager';
import { useTimeout } from '#/core/hooks/useTimeout';
import { HotSellAndReceiving } from '#/screens/buy/offers/HotSellAndReceiving';
import { GoodsScroller } from '#/screens/buy/query/GoodsScroller';
import { exchangeObjOf } from './filters';
import type { LegacyListState } from './useLegacyList';

/** The first page may never be requested, so its spinner stops after this time. */
const SPINNER_MS = 3000;

// Goods published between two pages shift the rest, so a goods number can come twice.
const keyOf = (item: GoodsItemData, index: number) => `${index}${item.ShopNumber}`;

export function GoodsRows({ gameId, filters, goods }: Pick<LegacyListState, 'gameId' | 'filters' | 'goods'>) {
  const { list, rewinds } = goods;
  const { server, type, exchange } = filters;
  const [hasOffers, setHasOffers] = useState(false);
  const [hasWaited, setHasWaited] = useState(false);
  const spinner = useTimeout();
  const showScreenshots = useScreenshotViewer();

  useEffect(() => spinner.start(() => setHasWaited(true), SPINNER_MS), [spinner]);

  // Offers end the spinner at once. Without them it ends after 3 s, but only if no page was
  // requested: a slow request that has started keeps it turning.
  const isSettled = hasOffers || (hasWaited && !list.hasStarted);
  const status = list.status === 'loading' && isSettled ? 'ready' : list.status;
  // Uses the corrected status. A list that is still 'loading' with no rows, but has offers above
  // it, becomes 'ready' and so gets the footer `End`.
  const footer = list.status === 'ready' && list.rows.length === 0 ? FooterState.End : list.footer;

  return (
    <GoodsScroller
      list={{ ...list, status, footer }}
      rewinds={rewinds}
      keyExtractor={keyOf}
      renderItem={({ item }) => (
        <GoodsItem item={item} onPressPicture={(images, index) => showScreenshots({ images, index })} />
      )}
      ListHeaderComponent={
        <HotSellAndReceiving
          gameId={gameId}
          lastId={server.lastId}
          isSelectedServe={server.isSelectedServe}
          gameServeSelectedRoute={server.gameServeSelectedRoute}
          goodsTypeId={type.goodsTypeId}
          typeShowName={type.typeShowName}
          exchangeObj={exchangeObjOf(exchange)}
          isShowCallBack={setHasOffers}
        />
      }
      empty={hasOffers ? <View /> : undefined}
    />
  );
}
