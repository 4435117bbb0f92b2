import { LevelType } from '#/core/api/game/routes';
import type { ReceiveOffer } from '#/core/api/goods/offers';
import type { RouterData } from '#/core/navigation/params/sell';

/** The unit of an offer that names none of its own. */
const USUAL_UNIT = '金币';

export const unitOf = ({ NumUnit }: Pick<ReceiveOffer, 'NumUnit'>) => NumUnit || USUAL_UNIT;

/** Moves a quantity into the offer's bounds once editing ends. The upper bound wins if they contradict each other. */
export function settledQuantity(
  typed: string,
  { SalesQuantity, MaxReceiveCount }: Partial<Pick<ReceiveOffer, 'SalesQuantity' | 'MaxReceiveCount'>>,
) {
  const atLeast = Math.max(Number(typed), Number(SalesQuantity ?? 0));
  return String(Math.min(atLeast, Number(MaxReceiveCount ?? Infinity)));
}

const SHOWN_LEVELS = [
  LevelType.Route1,
  LevelType.Route2,
  LevelType.Route3,
  LevelType.Route4,
  LevelType.Route5,
  LevelType.GoodsType,
  LevelType.ChildGoodsType,
];

/** From the server down to the goods type. */
export const routeLine = (chosen: RouterData) =>
  SHOWN_LEVELS.flatMap((level) => chosen[level]?.Name ?? []).join('/');
