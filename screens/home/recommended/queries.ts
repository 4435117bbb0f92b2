import { type HomeRecommendGame, recommendationsApi } from '#/core/api/game/recommendations';
import { browseHistoryApi, type HomeBrowseHistory } from '#/core/api/goods/browseHistory';
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { getRoute } from '#/core/catalogue/queries';
import { markInterworking } from '#/core/goods/interworking';
import { goodsTypesOf } from '#/core/goods/shopSummary';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, type Outcome } from '#/core/request/outcome';
import { identitiesOf, type ResolvedHistory, resolveHistory, type Search } from './history';
import { type RecommendGoodsItem, toRecommendGoodsItem } from './recommendedRow';

/** Nothing here tells of a refusal. */
const quietly = (options?: CallOptions): CallOptions => ({ ...options, quiet: true });

export async function getRecommendGameList(options?: CallOptions): Promise<Outcome<HomeRecommendGame[]>> {
  const games = await call(recommendationsApi.games, { recommendType: '1' }, quietly(options));
  return games.ok ? { ok: true, data: Array.isArray(games.data) ? games.data : [] } : games;
}

export async function getHistoryForHome(options?: CallOptions) {
  const history = dataOrNull(await call(browseHistoryApi.forHome, undefined, quietly(options)));
  return history?.GameId ? history : null;
}

const getGameIdTypeId = async (history: HomeBrowseHistory, options?: CallOptions) =>
  dataOrNull(await call(recommendationsApi.byIdentity, identitiesOf(history), quietly(options)));

/** Null when the catalogue could not be asked. */
export async function lookUpHistory(history: HomeBrowseHistory, options?: CallOptions) {
  const found = await getGameIdTypeId(history, options);
  if (!found?.GameInfo) return null;
  const levels = await getRoute(found.GameInfo.Id, options);
  return levels.ok ? resolveHistory(history, found, levels.data ?? []) : null;
}

/** The first page of a search, ready to draw. With a history, joined servers are marked. */
export async function getQueryGameGoodsList(
  search: Search,
  options?: CallOptions,
  history?: ResolvedHistory,
): Promise<Outcome<RecommendGoodsItem[]>> {
  const query = { ...search, PageIndex: 1, PageSize: PAGE_SIZE };
  const page = await call(goodsQueryApi.list, query, quietly(options));
  if (!page.ok) return page;
  const rows = page.data?.PageResult ?? [];
  const [first] = rows;
  const listedUnder = {
    isSelectedServe: history?.isLastLy ?? false,
    lastId: search.LastId,
    gameName: first?.GameInfo?.GameInfo?.Name,
    goodsTypeId: first && goodsTypesOf(first)[0]?.Id,
  };
  const marked = await markInterworking(rows, listedUnder, options);
  return { ok: true, data: marked.map((row) => toRecommendGoodsItem(row, history)) };
}
