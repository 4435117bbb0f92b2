import type { OrderGoodsLine } from '#/core/api/order/orders';
import { type Load, useLoad } from '#/core/hooks/useLoad';
import { gameSearchesOf } from '#/core/orders/completeOrder';
import { findGames } from '#/core/queries/gameInfo';

/** An order, or what stands for one. */
export interface SummarySubject {
  Status?: number;
  Price?: number;
  Goods?: (Pick<OrderGoodsLine, 'Title' | 'DealType' | 'DealPrice' | 'LastOtherId' | 'ShopType'> &
    Partial<Pick<OrderGoodsLine, 'GoodsCount'>>)[];
}

/** Loads a subject and then its game. The first line's game serves every line. */
export function useOrderSummary(key: unknown, load: Load<SummarySubject | null>) {
  const subject = useLoad(load, { key });
  const isKnown = Boolean(subject.data);
  const game = useLoad((options) => findGames(gameSearchesOf(subject.data?.Goods), options), {
    key,
    enabled: isKnown,
  });
  const { status, reload } = isKnown ? game : subject;

  return { subject: subject.data ?? undefined, gameInfo: game.data?.[0]?.GameInfo, status, reload };
}

export type OrderSummary = ReturnType<typeof useOrderSummary>;
