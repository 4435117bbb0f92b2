import type { CardPageProps } from '#/components/order/card/CardPager';
import { useTabPage } from '#/core/hooks/useTabPage';
import { TABBED } from '#/screens/seller-goods/published/list/listWays';
import type { GoodsQuery } from '#/screens/seller-goods/published/list/loadGoods';
import { PublishedGoodsList } from '#/screens/seller-goods/published/list/PublishedGoodsList';
import { usePublishedList } from '#/screens/seller-goods/published/list/usePublishedList';

export function GoodsPublishList({ toggles, ...page }: CardPageProps<GoodsQuery>) {
  const state = usePublishedList(TABBED);
  useTabPage(state.list, page);
  return <PublishedGoodsList state={state} toggles={toggles} isShown={page.isShown} />;
}
