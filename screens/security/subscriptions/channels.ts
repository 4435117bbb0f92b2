import {
  NoticeChannel,
  NoticeTariff,
  type NotifyCategoryItem,
  type NotifyChannelState,
} from '#/core/api/thirdbind/subscriptions';

interface Channel {
  way: NoticeChannel;
  /** The name in the sheet. The list shows the `short` one. */
  label: string;
  short: string;
  stateIn(notice: NotifyCategoryItem): NotifyChannelState | undefined;
}

const SMS: Channel = {
  way: NoticeChannel.Sms,
  label: '短信订阅',
  short: '短信',
  stateIn: (notice) => notice.PhoneMsg,
};
const EMAIL: Channel = {
  way: NoticeChannel.Email,
  label: '邮箱订阅',
  short: '邮箱',
  stateIn: (notice) => notice.EmailMsg,
};
const SITE: Channel = {
  way: NoticeChannel.Site,
  label: '站内信订阅',
  short: '站内信',
  stateIn: (notice) => notice.InsideMsg,
};

/** In the order of the sheet. */
export const CHANNELS = [SMS, EMAIL, SITE];

/** The ways in which the user gets the notice. */
export const channelsInUse = (notice: NotifyCategoryItem) =>
  [EMAIL, SITE, SMS]
    .filter(({ stateIn }) => stateIn(notice)?.IsSubscribe)
    .map(({ short }) => short)
    .join('，');

/** The price of text messages. */
export function priceOf({ PayType, PayMoney = 0 }: NotifyChannelState = {}) {
  if (PayType === NoticeTariff.Monthly) return `${PayMoney}钻石/月`;
  return PayType === NoticeTariff.PerMessage && PayMoney ? `${PayMoney}钻石/条` : '免费';
}
