import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { denominationsApi } from '#/core/api/goods/denominations';
import type { FirstChargeMatch } from '#/core/api/order/firstCharge';
import { findGames, gameAt } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';

export interface ChargeGame {
  /** The number of the first-charge goods. */
  Id: string;
  canCharge: boolean;
  gameInfo: GameInfoListEntry;
}

/** The games in which an account was found. One that the catalogue does not know is left out. */
export async function loadChargeGames(
  matches: FirstChargeMatch[],
  options?: CallOptions,
): Promise<Outcome<ChargeGame[]>> {
  const offers = await call(denominationsApi.batch, { Ids: matches.map(({ Id }) => Id) }, options);
  if (!offers.ok) return offers;
  const games = await findGames(
    matches.map(({ LastId, GoodsTypeId }) => ({ LastId, GoodsTypeId })),
    options,
  );
  if (!games.ok) return games;

  const data = (offers.data ?? []).flatMap(({ Id, ContinuChargeList }, index) => {
    const gameInfo = gameAt(games.data, matches[index]?.LastId);
    return gameInfo?.GameInfo ? [{ Id, canCharge: Boolean(ContinuChargeList?.length), gameInfo }] : [];
  });
  return { ok: true, data };
}
