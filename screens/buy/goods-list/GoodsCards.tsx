import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useEffect, useRef, useState } from 'react';
import { itemType } from '#/components/goods/card/cardTexts';
import { NewGoodItemView } from '#/components/goods/card/NewGoodItemView';
import { useCoinPurchase } from '#/components/goods/useCoinPurchase';
import { useScreenshotViewer } from '#/components/goods/useScreenshotViewer';
import { CommonListViewFooter } from '#/components/lists/CommonListViewFooter';
import { FloatButtonView } from '#/components/lists/FloatButtonView';
import { PagedList } from '#/components/lists/PagedList';
import type { ListedGoods } from '#/core/goods/interworking';
import { FooterState } from '#/core/hooks/pager';
import type { PagedListState } from '#/core/hooks/usePagedList';
import { pushScreen } from '#/core/navigation/navigate';

/** The back-to-top button shows beyond this offset. */
const TOP_ZONE = 10;

const gotoDetail = ({ ShopNumber }: ListedGoods) => pushScreen('GoodsDetail', { ShopNumber });

// Goods published between two pages shift the rest, so a goods number can come twice.
const keyOf = (item: ListedGoods, index: number) => `${index}${item.CreateDate}`;

interface GoodsCardsProps {
  list: PagedListState<ListedGoods>;
  /** Grows whenever the list is to go back to its top. */
  rewinds: number;
  isLarge: boolean;
  header: ReactElement;
  /** The header shows offers, so a list without goods is not an empty screen. */
  hasOffers: boolean;
}

export function GoodsCards({ list, rewinds, isLarge, header, hasOffers }: GoodsCardsProps) {
  const cards = useRef<FlashListRef<ListedGoods>>(null);
  const [isScrolled, setScrolled] = useState(false);
  const { gotoBuyCoin, frozenModal } = useCoinPurchase();
  const { showScreenshots, viewer } = useScreenshotViewer();
  const onClickBigImg = (images: { url: string | undefined }[], title: string) =>
    showScreenshots({ images, title });

  useEffect(() => {
    if (rewinds > 0) cards.current?.scrollToOffset({ offset: 0, animated: false });
  }, [rewinds]);

  return (
    <>
      <PagedList
        ref={cards}
        testID="goods-list"
        list={list}
        keyExtractor={keyOf}
        getItemType={itemType}
        renderItem={({ item }) => (
          <NewGoodItemView
            item={item}
            isLarge={isLarge}
            gotoDetail={gotoDetail}
            gotoBuyCoin={gotoBuyCoin}
            onClickBigImg={onClickBigImg}
          />
        )}
        ListHeaderComponent={header}
        empty={hasOffers ? <CommonListViewFooter state={FooterState.End} tip="暂无商品~" /> : undefined}
        endTip="已经到底了呢"
        onEndReachedThreshold={0.5}
        keyboardDismissMode="on-drag"
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > TOP_ZONE)}
      />
      <FloatButtonView
        show={isScrolled}
        onClickTopBack={() => cards.current?.scrollToOffset({ offset: 0, animated: false })}
      />
      {viewer}
      {frozenModal}
    </>
  );
}
