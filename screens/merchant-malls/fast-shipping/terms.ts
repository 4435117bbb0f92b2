import { LevelType } from '#/core/api/game/routes';
import type { ReceiveOffer } from '#/core/api/goods/offers';
import type { RouterData } from '#/core/navigation/params/sell';

/** The words under which an offer's terms are counted, when it names no unit of its own. */
const USUAL_UNIT = '金币';

export const unitOf = ({ NumUnit }: Pick<ReceiveOffer, 'NumUnit'>) => NumUnit || USUAL_UNIT;

/** The bounds that a quantity is put back into once editing ends. The upper one wins when they contradict each other. */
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
