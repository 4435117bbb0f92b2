import type { CardToggles } from '#/components/order/card/CardToggleRow';
import { type TabPageProps, useTabPage } from '#/core/hooks/useTabPage';
import { TABBED } from '#/screens/seller-goods/published/list/listWays';
import type { GoodsQuery } from '#/screens/seller-goods/published/list/loadGoods';
import { PublishedGoodsList } from '#/screens/seller-goods/published/list/PublishedGoodsList';
import { usePublishedList } from '#/screens/seller-goods/published/list/usePublishedList';

interface GoodsPublishListProps extends TabPageProps<GoodsQuery> {
  toggles: CardToggles;
}

export function GoodsPublishList({ toggles, ...page }: GoodsPublishListProps) {
  const state = usePublishedList(TABBED);
  useTabPage(state.list, page);
  return <PublishedGoodsList state={state} toggles={toggles} isShown={page.isShown} />;
}
