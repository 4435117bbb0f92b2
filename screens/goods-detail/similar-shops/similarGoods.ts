import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { GoodsSecurityCode } from '#/core/api/goods/codes';
import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import { sellerShopApi } from '#/core/api/goods/sellerShop';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { type GoodsItemData, toGoodsItem } from '#/core/goods/goodsItem';
import { guaranteeLabels } from '#/core/goods/guaranteeLabels';
import { isShortPage, reachesTotal } from '#/core/hooks/endRules';
import type { Page, PageAnswer } from '#/core/hooks/pages';
import { joinGameInfo } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

const PAGE_SIZE = 10;

function toRow(goods: ShopSummary, entry: GameInfoListEntry) {
  const { game, route, types } = placeNamesOf(entry);
  return toGoodsItem(goods, {
    qufuInfo: [game, ...route, ...types].filter(Boolean).join('/'),
    Type: entry.GameInfo?.Type,
    SecurityList: guaranteeLabels(goods.SecurityList, { [GoodsSecurityCode.RetrievalCover]: '找回包赔' }),
    // No badges for merchants or promotions: they are for lists that compare sellers.
    IsMerchant: false,
    needFavor: false,
    IsAutoSendShop: false,
    ShowSuffix: '',
  });
}

/** Loads a page; `held` rows are already loaded. */
export async function getSimilarGoodsList(
  ShopNumber: string,
  PageIndex: number,
  held: number,
  options?: CallOptions,
): PageAnswer<Page<GoodsItemData>> {
  const query = { ShopNumber, PageIndex, PageSize: PAGE_SIZE };
  const page = await call(sellerShopApi.similarGoods, query, { ...options, quiet: true });
  if (!page.ok) return page;
  const goods = page.data?.PageResult ?? [];
  if (goods.length === 0) return { rows: [], ended: true };

  const ended = isShortPage(goods, PAGE_SIZE) || reachesTotal(held + goods.length, page.data.TotalRecord);
  return { ...(await joinGameInfo(goods, toRow, options)), ended };
}
