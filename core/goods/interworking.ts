import { interworkingApi } from '#/core/api/game/interworking';
import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import { isAllServerGoods } from '#/core/goods/shopSummary';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull } from '#/core/request/outcome';

/** Players of this game know its groups of joined servers by name, so its goods show that name. */
export const GAME_WITH_NAMED_GROUPS = '地下城与勇士';

/** A goods row, marked if it comes from a joined server. */
export interface ListedGoods extends ShopSummary {
  /** Published on a server that is joined with the chosen one. */
  isHt?: boolean;
  /** The name of that group of servers. */
  InterName?: string;
}

interface ChosenServer {
  /** The route was chosen down to its last level. */
  isSelectedServe: boolean;
  lastId: string;
}

interface ListedUnder extends ChosenServer {
  gameName: string | undefined;
  goodsTypeId: string | undefined;
}

const isFromJoinedServer = (goods: ShopSummary, { isSelectedServe, lastId }: ChosenServer) =>
  isSelectedServe && String(goods.LastId) !== String(lastId) && !isAllServerGoods(goods);

async function GetGameInterworkingConfigModel(
  { lastId, goodsTypeId = '' }: ListedUnder,
  options?: CallOptions,
) {
  return dataOrNull(await call(interworkingApi.config, { lastId, goodsTypeId }, { ...options, quiet: true }));
}

/** Sets `isHt` and `InterName` on every row. The name may take a request, whose failure leaves it empty. */
export async function markInterworking(
  rows: readonly ShopSummary[],
  list: ListedUnder,
  options?: CallOptions,
): Promise<ListedGoods[]> {
  const marks = rows.map((row) => isFromJoinedServer(row, list));
  const needsName = list.gameName === GAME_WITH_NAMED_GROUPS && marks.includes(true);
  const group = needsName ? await GetGameInterworkingConfigModel(list, options) : null;
  return rows.map((row, index) => ({
    ...row,
    isHt: marks[index],
    InterName: (marks[index] && group?.InterName) || '',
  }));
}
