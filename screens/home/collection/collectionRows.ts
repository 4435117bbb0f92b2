import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { collectionApi, type GoodsCollectionRow } from '#/core/api/goods/collection';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { isShortPage, reachesTotal } from '#/core/hooks/endRules';
import { joinGameInfo } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

const PageSize = 10;

/** The names are missing when the catalogue does not know the goods' game. */
export interface Favourite extends GoodsCollectionRow {
  GameTitle?: string;
  GameQuFuName: string;
  /** The goods type, and its child type. */
  GameGoodsName7?: string;
  GameGoodsName8?: string;
}

function withNames(row: GoodsCollectionRow, entry: GameInfoListEntry): Favourite {
  const { game, types } = placeNamesOf(entry);
  // Only the last goods type: here it says whether the goods are valid on every server.
  const { route } = placeNamesOf({ ...entry, GoodsType: entry.GoodsType?.slice(-1) });
  return {
    ...row,
    GameTitle: game,
    GameQuFuName: route.join('/'),
    GameGoodsName7: types[0],
    GameGoodsName8: types[1],
  };
}

export const locationOf = ({ GameTitle, GameQuFuName, GameGoodsName7, GameGoodsName8 }: Favourite) =>
  [GameTitle, GameQuFuName, GameGoodsName7, GameGoodsName8].filter(Boolean).join('/');

/**
 * Loads a page; `held` rows are already loaded. The list ends at its total or at a short page, but not at an empty one.
 */
export async function getList(PageIndex: number, held: number, options?: CallOptions) {
  const page = await call(collectionApi.list, { PageIndex, PageSize }, options);
  if (!page.ok) return page;
  const goods = page.data?.PageResult ?? [];
  const isLast = isShortPage(goods, PageSize) || reachesTotal(held + goods.length, page.data?.TotalRecord);
  return { ...(await joinGameInfo(goods, withNames, options)), ended: goods.length > 0 && isLast };
}
