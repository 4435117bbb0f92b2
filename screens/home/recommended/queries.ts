import { type HomeRecommendGame, recommendationsApi } from '#/core/api/game/recommendations';
import { browseHistoryApi, type HomeBrowseHistory } from '#/core/api/goods/browseHistory';
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { getRoute } from '#/core/catalogue/queries';
import { markInterworking } from '#/core/goods/interworking';
import { goodsTypesOf } from '#/core/goods/shopSummary';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { identitiesOf, type ResolvedHistory, resolveHistory, type Search } from './history';
import { toRecommendGoodsItem } from './recommendedRow';

const QUIET = { quiet: true };

/** Null after a failure. */
export async function getRecommendGameList(): Promise<HomeRecommendGame[] | null> {
  const games = await call(recommendationsApi.games, { recommendType: '1' }, QUIET);
  if (!games.ok) return null;
  return Array.isArray(games.data) ? games.data : [];
}

export async function getHistoryForHome() {
  const history = dataOrNull(await call(browseHistoryApi.forHome, undefined, QUIET));
  return history?.GameId ? history : null;
}

const getGameIdTypeId = async (history: HomeBrowseHistory) =>
  dataOrNull(await call(recommendationsApi.byIdentity, identitiesOf(history), QUIET));

/** Null when the catalogue could not be asked. */
export async function lookUpHistory(history: HomeBrowseHistory) {
  const found = await getGameIdTypeId(history);
  if (!found?.GameInfo) return null;
  const levels = await getRoute(found.GameInfo.Id);
  return levels.ok ? resolveHistory(history, found, levels.data ?? []) : null;
}

/** The first page of a search, ready to draw; null after a failure. With a history, joined servers are marked. */
export async function getQueryGameGoodsList(search: Search, history?: ResolvedHistory) {
  const page = await call(goodsQueryApi.list, { ...search, PageIndex: 1, PageSize: PAGE_SIZE }, QUIET);
  if (!page.ok) return null;
  const rows = page.data?.PageResult ?? [];
  const [first] = rows;
  const marked = await markInterworking(rows, {
    isSelectedServe: history?.isLastLy ?? false,
    lastId: search.LastId,
    gameName: first?.GameInfo?.GameInfo?.Name,
    goodsTypeId: first && goodsTypesOf(first)[0]?.Id,
  });
  return marked.map((row) => toRecommendGoodsItem(row, history));
}
