import { type GameInfoListEntry, type GameInfoRow, gameInfoApi } from '#/core/api/game/gameInfo';
import { GoodsSecurityCode } from '#/core/api/goods/codes';
import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import { sellerShopApi } from '#/core/api/goods/sellerShop';
import { type GoodsItemData, toGoodsItem } from '#/core/goods/goodsItem';
import { guaranteeLabels } from '#/core/goods/guaranteeLabels';
import { isShortPage, reachesTotal } from '#/core/hooks/endRules';
import type { Page, PageAnswer } from '#/core/hooks/pager';
import { call } from '#/core/request/call';
import { routeNames } from '#/screens/goods-detail/parts/routeNames';

const PAGE_SIZE = 10;

/** "game/region/server/type" */
const gameTitleOf = (entry: GameInfoListEntry) =>
  [entry.GameInfo?.Name, ...routeNames(entry), ...(entry.GoodsType ?? []).map(({ Name }) => Name)]
    .filter(Boolean)
    .join('/');

function toRow(goods: ShopSummary, games: GameInfoRow[]) {
  const entry = games.find(
    ({ LastId, GoodsTypeId }) => LastId === goods.LastId && GoodsTypeId === goods.GoodsType,
  )?.GameInfo;

  return toGoodsItem(goods, {
    qufuInfo: entry ? gameTitleOf(entry) : '',
    Type: entry?.GameInfo?.Type,
    SecurityList: guaranteeLabels(goods.SecurityList, { [GoodsSecurityCode.RetrievalCover]: '找回包赔' }),
    // The marks of a merchant and of promotions belong to the lists that compare sellers.
    IsMerchant: false,
    needFavor: false,
    IsAutoSendShop: false,
    ShowSuffix: '',
  });
}

/** One page, after `held` rows. */
export async function getSimilarGoodsList(
  ShopNumber: string,
  PageIndex: number,
  held: number,
): PageAnswer<Page<GoodsItemData>> {
  const query = { ShopNumber, PageIndex, PageSize: PAGE_SIZE };
  const page = await call(sellerShopApi.similarGoods, query, { quiet: true });
  if (!page.ok) return page;
  const goods = page.data?.PageResult ?? [];
  if (goods.length === 0) return { rows: [], ended: true };

  const games = await call(gameInfoApi.rows, {
    GetInfoSearches: goods.map(({ LastId, GoodsType }) => ({ LastId, GoodsTypeId: GoodsType })),
  });
  if (!games.ok) return games;
  return {
    rows: goods.map((each) => toRow(each, games.data ?? [])),
    ended: isShortPage(goods, PAGE_SIZE) || reachesTotal(held + goods.length, page.data.TotalRecord),
  };
}
