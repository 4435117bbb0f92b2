import type { OrderGoodsLine } from '#/core/api/order/orders';
import { type Load, useLoad } from '#/core/hooks/useLoad';
import { gameSearchesOf } from '#/core/orders/completeOrder';
import { findGames } from '#/core/queries/gameInfo';

/** An order, or a price reduction in the form of one. */
export interface SummarySubject {
  Status?: number;
  Price?: number;
  Goods?: (Pick<OrderGoodsLine, 'Title' | 'DealType' | 'DealPrice' | 'LastOtherId' | 'ShopType'> &
    Partial<Pick<OrderGoodsLine, 'GoodsCount'>>)[];
}

/** Loads an order or a price reduction, then its game. All its goods lines show the game of the first. */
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
