import type { FlowPacket } from '#/core/api/order/flowPackets';

const EXPIRED = '已经过期';
const EXPIRING = '即将过期';

interface Remaining {
  isExpired: boolean;
  /** The words or the number that the tile shows large. */
  figure: string;
  unit?: '天' | '小时';
}

/** How long a packet is still valid, read from the service's wording. */
export function remainingTime(wording = ''): Remaining {
  if (wording === EXPIRING) return { isExpired: false, figure: EXPIRING };
  if (wording === EXPIRED) return { isExpired: true, figure: '0', unit: '小时' };
  return wording.includes('天')
    ? { isExpired: false, figure: wording.slice(0, -1), unit: '天' }
    : { isExpired: false, figure: wording.slice(0, -2), unit: '小时' };
}

/** The share of a packet that is left, from 0 to 1. */
export function shareLeft({ FlowPacket = 0, RemainFlowPacket = 0 }: FlowPacket) {
  return FlowPacket > 0 ? Math.min(Math.max(RemainFlowPacket / FlowPacket, 0), 1) : 0;
}
