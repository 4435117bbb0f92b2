import type { PayParameters } from '#/core/api/newpay/payOrder';
import { get, postJson, service } from '#/core/api/service';

/** How a notice reaches its reader, as `SendWay`. */
export enum NoticeChannel {
  Sms = 1,
  Site = 2,
  Email = 8,
}

export enum NoticeTariff {
  Monthly = 1,
  PerMessage = 2,
}

export interface NotifyChannelState {
  IsSubscribe?: boolean;
  /** The user cannot choose. */
  Readonly?: boolean;
  /** Only text messages have this and the fields below. Missing if they are free. */
  PayType?: NoticeTariff;
  /** In diamonds. */
  PayMoney?: number;
  /** The end of the month that has been paid for. */
  ExpirationTime?: string;
}

export interface NotifyCategoryItem {
  NotifyCategoryName?: string;
  NotifyCategoryValue: string;
  PhoneMsg?: NotifyChannelState;
  EmailMsg?: NotifyChannelState;
  InsideMsg?: NotifyChannelState;
}

export interface NotifyCategoryGroup {
  CategoryName?: string;
  List?: NotifyCategoryItem[];
}

export interface SubscriptionChange {
  /** A `NotifyCategoryValue`. */
  NotifyCategory: string;
  IsWap: false;
  /** Where the app goes after a payment. */
  ReturnUrl: string;
  IsSubscribe: boolean;
  SendWay: NoticeChannel;
}

export const subscriptionsApi = service('thirdbind', {
  list: get<undefined, NotifyCategoryGroup[] | null>('/Api/MembersNotifySendMsg/GetSubscribeNew'),
  /** A subscription that costs money starts once it is paid. */
  change: postJson<SubscriptionChange, { IsNeedPay?: boolean; PayParaInfo?: PayParameters } | null>(
    '/Api/MembersNotifySendMsg/SubscribeBySendWay',
  ),
});
