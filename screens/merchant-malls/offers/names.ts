import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type { OfferNames } from '#/core/navigation/params/merchantMalls';
import { routeNameOf } from '#/core/queries/gameInfo';

const joined = (...names: (string | undefined)[]) => names.filter(Boolean).join('/');
const namesOf = (records: { Name?: string }[] = []) => records.map(({ Name }) => Name);

function shared({ GameInfo: game, GoodsType }: GameInfoListEntry) {
  return {
    GameId: game?.Id ?? '',
    GameGoodsName: joined(...namesOf(GoodsType)),
    Icon: game?.Icon ? `https:${game.Icon}` : '',
  };
}

// How each list names its offers. An offer that the catalogue does not know gets empty names.

export const nameReceivingOffer = (entry: GameInfoListEntry): OfferNames => ({
  ...shared(entry),
  GameTitle: joined(...namesOf(entry.GameOther), ...namesOf(entry.GoodsType)),
  GameQuFuName: joined(entry.GameInfo?.Name, routeNameOf(entry)),
});

export const nameMallOffer = (entry: GameInfoListEntry): OfferNames => ({
  ...nameReceivingOffer(entry),
  GameQuFuName: joined(entry.GameInfo?.Name, ...namesOf(entry.GameOther)),
});

/** Coupons are good on every server, so the route is left out. */
export const nameCouponOffer = (entry: GameInfoListEntry): OfferNames => ({
  ...shared(entry),
  GameTitle: joined(...namesOf(entry.GoodsType)),
  GameQuFuName: joined(entry.GameInfo?.Name, routeNameOf({ GoodsType: entry.GoodsType })),
});
