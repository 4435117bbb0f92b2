import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type { GoodsEasyDetail } from '#/core/api/goods/easyDetail';
import type { PriceReductionRequest } from '#/core/api/order/priceReductions';

type GoodsFacts = Pick<GoodsEasyDetail, 'LastId' | 'GoodsType' | 'Title' | 'OriginalPrice' | 'DealType'>;

/** A request for a lower price, with what the services know of its goods. The goods may no longer exist. */
export interface ListedRequest extends PriceReductionRequest, Partial<GoodsFacts> {
  gameInfo: GameInfoListEntry;
}
