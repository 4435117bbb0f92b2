import type { OfferNames } from '#/core/navigation/params/merchantMalls';
import { gameInfoOf } from '#/sandbox/world/catalogue/lookups';
import { toOwnMallOffer, toOwnReceiveOffer } from '#/sandbox/world/goods/merchantWire';
import type { Offer } from '#/sandbox/world/goods/offers';
import { granted } from '#/sandbox/world/granted';
import { createWorld } from '#/sandbox/world/world';

function namesOf({ lastId, goodsTypeId }: Offer): OfferNames {
  const { GameInfo: game, GameOther: route = [], GoodsType: types = [] } = gameInfoOf(lastId, goodsTypeId);
  const names = (rows: { Name: string }[]) => rows.map(({ Name }) => Name).join('/');
  return {
    GameTitle: names([...route, ...types]),
    GameQuFuName: names([...(game ? [game] : []), ...route]),
    GameGoodsName: names(types),
    GameId: game?.Id ?? '',
    Icon: `https:${game?.Icon}`,
  };
}

const seeded = (number: string) => granted(createWorld().offers.get(number));

/** A seeded offer, as its merchant's list passes it to the form. */
export function receivingItem(number: string) {
  const offer = seeded(number);
  return { ...toOwnReceiveOffer(offer), ...namesOf(offer) };
}

/** The same for an offer of either mall. */
export function mallItem(number: string) {
  const offer = seeded(number);
  return { ...toOwnMallOffer(offer), ...namesOf(offer) };
}
