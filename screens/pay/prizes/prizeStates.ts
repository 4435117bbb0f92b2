import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import { PrizeExchangeState } from '#/core/api/luckydraw/draws';
import { CommonLightGrayColor, CommonLineColor, ThemeColor } from '#/core/constants/colors';
import { themeTint } from '#/core/constants/theme';
import type { BadgeLook } from '#/screens/pay/records/RewardSummary';

const { AwaitingShipment, Failed, Processing, Shipped, Succeeded } = PrizeExchangeState;

const STATES = new Map<PrizeExchangeState | undefined, { text: string; look?: BadgeLook }>([
  [Processing, { text: '处理中', look: { icon: Clock, color: ThemeColor, background: themeTint } }],
  [Succeeded, { text: '兑奖成功', look: { icon: CircleCheck, color: '#1FAE4B', background: '#EBFAEE' } }],
  [
    Failed,
    { text: '兑奖失败', look: { icon: CircleX, color: CommonLightGrayColor, background: CommonLineColor } },
  ],
  [Shipped, { text: '发货完成' }],
  [AwaitingShipment, { text: '等待发货' }],
]);

export const prizeStateText = (state: PrizeExchangeState | undefined) => STATES.get(state)?.text;

/** The list marks only the states that have a tab. */
export function prizeBadge(state: PrizeExchangeState | undefined) {
  const known = STATES.get(state);
  return known?.look && { ...known.look, text: known.text };
}
