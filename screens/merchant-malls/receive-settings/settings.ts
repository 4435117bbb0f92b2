import type { ReceiveConfig, ReceiveConfigKey } from '#/core/api/goods/receiveConfig';

/** All ways to hand over the goods, in the order in which they are sent. */
export const DEAL_WAYS = ['摆摊', '当面', '邮寄', '拍卖'] as const;

export type ReceiveTerms = Omit<ReceiveConfig, keyof ReceiveConfigKey>;

/** What the form starts with. Without a stored configuration goods are taken all day. */
export function termsFrom({
  Address1 = '',
  Address2 = '',
  StartTime = 0,
  EndTime = 24,
  DealWays = [],
}: Partial<ReceiveConfig>): ReceiveTerms {
  return { Address1, Address2, StartTime, EndTime, DealWays: inOrder(DealWays) };
}

const inOrder = (ways: readonly string[]) => DEAL_WAYS.filter((way) => ways.includes(way));

export const withWayToggled = ({ DealWays }: ReceiveTerms, way: string) =>
  inOrder(DealWays.includes(way) ? DealWays.filter((each) => each !== way) : [...DealWays, way]);

/** The prompt for the first thing that the form still lacks. */
export function missingIn({ Address1, Address2, DealWays }: ReceiveTerms) {
  if (Address1.trim() === '') return '请设置交易地点';
  if (Address2.trim() === '') return '请设置备用交易地点';
  return DealWays.length > 0 ? undefined : '请选择交易方式';
}
