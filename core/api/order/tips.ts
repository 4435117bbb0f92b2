import { get, service } from '#/core/api/service';

/** The agent who handled an order. */
export interface CustomerServiceRewardDetail {
  NickName?: string;
  /** Ends in "%". */
  PraisePerc?: string;
  CustomerServiceAvatar?: string;
}

export const tipsApi = service('order', {
  agent: get<{ OrderId: string }, CustomerServiceRewardDetail | null>(
    '/Api/Order/UserCenter/GetCustomerServiceRewardDetail',
  ),
  /** Gives a gift that the user holds, or else charges its price in points. */
  give: get<{ OrderId: string; GiftCount: number; GiftId: string }>(
    '/Api/Order/UserCenter/GiveCustomerServiceGift',
  ),
});
