import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { type PublishedGoodsRow, publishedGoodsApi } from '#/core/api/goods/publishedGoods';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { isPartPage } from '#/core/hooks/endRules';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { isSameId, joinGameInfo } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { ALL } from './filters';

export interface GoodsQuery {
  TabStatus: string;
  DealType: string;
  Keyword: string;
}

/** Published goods with the names of their game, route and types. The names are empty if the game service has none. */
export type NamedGoods = ReturnType<typeof withNames>;

function withNames(row: PublishedGoodsRow, entry: GameInfoListEntry) {
  const { game, route, types } = placeNamesOf(entry);
  const [topType] = entry.GoodsType ?? [];
  const isUnderTopType = topType && isSameId(entry.GoodsType?.at(-1)?.Id, row.GoodsType);
  return {
    ...row,
    gameId: entry.GameInfo?.Id ?? '',
    gameName: game,
    gameType: types.join('/'),
    route: route.join('/'),
    icon: entry.GameInfo?.Icon,
    /** The top goods type, under which `GoodsType` may be a child. */
    GoodsTypeIdNew: isUnderTopType ? topType.Id : row.GoodsType,
    goodsProperty: topType?.Property,
  };
}

/** If goods reload without their names, keeps those that they had. */
export function withFormerNames(goods: NamedGoods, former: NamedGoods): NamedGoods {
  const { gameId, gameName, gameType, route, icon, GoodsTypeIdNew, goodsProperty } = former;
  return goods.gameId
    ? goods
    : { ...goods, gameId, gameName, gameType, route, icon, GoodsTypeIdNew, goodsProperty };
}

export async function loadGoods(query: GoodsQuery, PageIndex: number, options: CallOptions) {
  const asked = {
    LastId: '',
    GoodsType: '',
    Status: ALL,
    OrderBy: '1',
    IsDelete: 'false',
    PageIndex,
    PageSize: PAGE_SIZE,
    ...query,
  };
  const page = await call(publishedGoodsApi.list, asked, options);
  if (!page.ok) return page;
  const goods = page.data?.PageResult ?? [];
  return {
    ...(await joinGameInfo(goods, withNames, options)),
    ended: isPartPage(goods, PAGE_SIZE),
    // An empty page may fill up, so request the same page again.
    next: goods.length > 0 ? PageIndex + 1 : PageIndex,
  };
}

/** Loads the ids that the form of the goods needs, if the list has none. `undefined` after a failure. */
export async function fullyNamed(goods: NamedGoods) {
  if (goods.gameId) return goods;
  const { rows, additions } = await joinGameInfo([goods], withNames);
  return additions.every(({ ok }) => ok) ? rows[0] : undefined;
}
