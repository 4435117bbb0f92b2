import { type HomeRecommendGame, recommendationsApi } from '#/core/api/game/recommendations';
import { browseHistoryApi } from '#/core/api/goods/browseHistory';
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { getRoute } from '#/core/catalogue/queries';
import { markInterworking } from '#/core/goods/interworking';
import { goodsTypesOf } from '#/core/goods/shopSummary';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { NO_ANSWER, type Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { identitiesOf, type ResolvedHistory, resolveHistory, type Search } from './history';
import { type RecommendGoodsItem, toRecommendGoodsItem } from './recommendedRow';

export interface Tab extends HomeRecommendGame {
  /** The search that "猜你喜欢" repeats. Other tabs have none. */
  history?: ResolvedHistory;
  /** The first rows that the search in `history` found. A press on the tab loads goods by game and type instead. */
  firstRows?: RecommendGoodsItem[];
}

const NO_TAB: Outcome<Tab[]> = { ok: true, data: [] };

/** The requests in this file show no refusal to the user. */
const quietly = (options?: CallOptions): CallOptions => ({ ...options, quiet: true });

export async function getRecommendGameList(options?: CallOptions): Promise<Outcome<HomeRecommendGame[]>> {
  const games = await call(recommendationsApi.games, { recommendType: '1' }, quietly(options));
  return games.ok ? { ok: true, data: Array.isArray(games.data) ? games.data : [] } : games;
}

/** The first page of a search, as list rows. With `history`, goods from joined servers are marked. */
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

/**
 * The tab "猜你喜欢", from the logged-in user's last search. Returns no tab without such a search, or if it finds no goods.
 */
export async function loginLikeData(options: CallOptions, isCurrent: () => boolean): Promise<Outcome<Tab[]>> {
  const login = await LoginTool.checkLogin(options);
  if (!login.ok) return login;
  if (!login.data) return NO_TAB;
  await LoginTool.asyncGetChildToken('goods');
  // After a logout the next request would ask for a login.
  if (!isCurrent()) return NO_ANSWER;
  const searched = await call(browseHistoryApi.forHome, undefined, quietly(options));
  if (!searched.ok) return searched;
  if (!searched.data?.GameId) return NO_TAB;

  const found = await call(recommendationsApi.byIdentity, identitiesOf(searched.data), quietly(options));
  if (!found.ok) return found;
  if (!found.data?.GameInfo) return NO_TAB;
  const levels = await getRoute(found.data.GameInfo.Id, options);
  if (!levels.ok) return levels;

  const history = resolveHistory(searched.data, found.data, levels.data ?? []);
  const goods = await getQueryGameGoodsList(history.searchParams, options, history);
  if (!goods.ok) return goods;
  if (goods.data.length === 0) return NO_TAB;
  const { LastId: GameId, GoodsTypeId: GameGoodsTypeId } = history;
  const tab = { GameId, GameName: '猜你喜欢', GameGoodsTypeId, history, firstRows: goods.data };
  return { ok: true, data: [tab] };
}
