import type { CardPageProps } from '#/components/order/card/CardPager';
import { useTabPage } from '#/core/hooks/useTabPage';
import { TABBED } from './listBehaviour';
import type { GoodsQuery } from './loadGoods';
import { PublishedGoodsList } from './PublishedGoodsList';
import { usePublishedList } from './usePublishedList';

export function GoodsPublishList({ toggles, ...page }: CardPageProps<GoodsQuery>) {
  const state = usePublishedList(TABBED);
  useTabPage(state.list, page);
  return <PublishedGoodsList state={state} toggles={toggles} isShown={page.isShown} />;
}
