/*
 * Maps a prize's exchange state to its words and, for some states, to a badge. Both functions read
 * the same map, so list and detail use the same words, and a state that is not in it gives
 * undefined from either.
 */
import { PrizeExchangeState } from '#/core/api/luckydraw/draws';
import { BADGES, type BadgeLook } from '#/screens/pay/records/badges';

const { AwaitingShipment, Failed, Processing, Shipped, Succeeded } = PrizeExchangeState;

const STATES = new Map<PrizeExchangeState | undefined, { text: string; look?: BadgeLook }>([
  [Processing, { text: '处理中', look: BADGES.waiting }],
  [Succeeded, { text: '兑奖成功', look: BADGES.done }],
  [Failed, { text: '兑奖失败', look: BADGES.failed }],
  [Shipped, { text: '发货完成' }],
  [AwaitingShipment, { text: '等待发货' }],
]);

export const prizeStateText = (state: PrizeExchangeState | undefined) => STATES.get(state)?.text;

/** The list marks only the states that have a tab. */
export function prizeBadge(state: PrizeExchangeState | undefined) {
  const known = STATES.get(state);
  // The look is copied before the text is added, because the entries of `BADGES` are shared.
  return known?.look && { ...known.look, text: known.text };
}
