import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import type { OfferNames } from '#/core/navigation/params/merchantMalls';

const joined = (...names: string[]) => names.filter(Boolean).join('/');

// How each list names its offers. An offer that the catalogue does not know gets empty names.

export function nameReceivingOffer(entry: GameInfoListEntry): OfferNames {
  const { game, servers, route, types } = placeNamesOf(entry);
  return {
    GameTitle: joined(...servers, ...types),
    GameQuFuName: joined(game, ...route),
    GameGoodsName: joined(...types),
    GameId: entry.GameInfo?.Id ?? '',
    Icon: entry.GameInfo?.Icon ? `https:${entry.GameInfo.Icon}` : '',
  };
}

export function nameMallOffer(entry: GameInfoListEntry): OfferNames {
  const { game, servers } = placeNamesOf(entry);
  return { ...nameReceivingOffer(entry), GameQuFuName: joined(game, ...servers) };
}

/** Coupons are valid on every server, so the route is left out. */
export const nameCouponOffer = (entry: GameInfoListEntry) =>
  nameReceivingOffer({ ...entry, GameOther: undefined });
