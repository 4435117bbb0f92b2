import type { ReceiveConfig, ReceiveConfigKey } from '#/core/api/goods/receiveConfig';

/** The only ways there are, in the order in which they are sent. */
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

export const isComplete = ({ Address1, Address2, DealWays }: ReceiveTerms) =>
  Address1.trim() !== '' && Address2.trim() !== '' && DealWays.length > 0;
