import type { ReactElement } from 'react';
import { itemType } from '#/components/goods/card/cardTexts';
import { NewGoodItemView } from '#/components/goods/card/NewGoodItemView';
import { useCoinPurchase } from '#/components/goods/useCoinPurchase';
import { useScreenshotViewer } from '#/components/goods/useScreenshotViewer';
import { CommonListViewFooter } from '#/components/lists/CommonListViewFooter';
import type { ListedGoods } from '#/core/goods/interworking';
import { FooterState } from '#/core/hooks/pager';
import type { PagedListState } from '#/core/hooks/usePagedList';
import { pushScreen } from '#/core/navigation/navigate';
import { GoodsScroller } from '#/screens/buy/query/GoodsScroller';

const gotoDetail = ({ ShopNumber }: ListedGoods) => pushScreen('GoodsDetail', { ShopNumber });

// Goods published between two pages shift the rest, so a goods number can come twice.
const keyOf = (item: ListedGoods, index: number) => `${index}${item.CreateDate}`;

/** The list reuses a card only for goods of the same shape. So scrolling never adds or removes a merchant's band. */
const shapeOf = (item: ListedGoods) => `${itemType(item)} ${Boolean(item.IsMerchant)}`;

interface GoodsCardsProps {
  list: PagedListState<ListedGoods>;
  rewinds: number;
  isLarge: boolean;
  header: ReactElement;
  /** The header shows offers, so a list without goods is not an empty screen. */
  hasOffers: boolean;
}

export function GoodsCards({ list, rewinds, isLarge, header, hasOffers }: GoodsCardsProps) {
  const gotoBuyCoin = useCoinPurchase();
  const showScreenshots = useScreenshotViewer();
  const onClickBigImg = (images: { url: string | undefined }[], title: string) =>
    showScreenshots({ images, title });

  return (
    <GoodsScroller
      list={list}
      rewinds={rewinds}
      keyExtractor={keyOf}
      getItemType={shapeOf}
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
    />
  );
}
