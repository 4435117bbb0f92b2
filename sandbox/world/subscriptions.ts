/*
 * Holds users' notice settings for text messages, site messages and e-mail, and turns a change
 * into a stored choice or a payment request. Listing merges the fixed groups below with the stored
 * choices and paid periods. A change is checked first, then saved at once or, for a monthly text
 * message with no paid time left, handed to payments. In that case the choice is saved only when
 * the payment calls back.
 */
import type { PayParameters } from '#/core/api/newpay/payOrder';
import {
  NoticeChannel,
  NoticeTariff,
  type NotifyCategoryGroup,
  type SubscriptionChange,
} from '#/core/api/thirdbind/subscriptions';
import { type Refusal, refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import type { Payments } from '#/sandbox/world/funds/payments';
import type { Ids } from '#/sandbox/world/ids';
import type { User } from '#/sandbox/world/users';

const { Sms, Site, Email } = NoticeChannel;

interface Notice {
  id: string;
  name: string;
  /** The price of text messages. Without it, they are free. */
  sms?: { tariff: NoticeTariff; price: number };
  /**
   * The channel that users can't change for this notice, if there is one.
   */
  fixed?: NoticeChannel;
}

const GROUPS: { name: string; notices: Notice[] }[] = [
  {
    name: '交易通知',
    notices: [
      { id: 'order-paid', name: '买家付款提醒', sms: { tariff: NoticeTariff.Monthly, price: 5 } },
      { id: 'order-shipped', name: '卖家发货提醒', sms: { tariff: NoticeTariff.PerMessage, price: 0.1 } },
      { id: 'price-cut', name: '求降价提醒', sms: { tariff: NoticeTariff.PerMessage, price: 0 } },
    ],
  },
  { name: '活动通知', notices: [] },
  {
    name: '账户通知',
    notices: [
      { id: 'login', name: '异地登录提醒', fixed: Site },
      { id: 'funds', name: '资金变动提醒' },
    ],
  },
];

const NOTICES = GROUPS.flatMap(({ notices }) => notices);

/** Which notices each user gets, and how. */
export function createSubscriptions(clock: Clock, ids: Ids, payments: Payments) {
  // The keys are user, notice and channel. `chosen` has the user's own choices, and `paidUntil` the end of paid time.
  const chosen = new Map<string, boolean>();
  const paidUntil = new Map<string, string>();
  const keyOf = (user: User, notice: Notice, channel: NoticeChannel) => `${user.id} ${notice.id} ${channel}`;

  // Without a stored choice, site messages are on and the other channels are off. So the `login`
  // notice stays on as a site message, since `change` refuses its fixed channel.
  const isOn = (user: User, notice: Notice, channel: NoticeChannel) =>
    chosen.get(keyOf(user, notice, channel)) ?? channel === Site;

  const stateOf = (user: User, notice: Notice, channel: NoticeChannel) => ({
    IsSubscribe: isOn(user, notice, channel),
    Readonly: notice.fixed === channel,
  });

  // False for a key that has never been paid for, and from the exact end time on.
  const hasMonth = (key: string) => {
    const until = paidUntil.get(key);
    return until !== undefined && clock.now().isBefore(until);
  };

  function requestMonth(user: User, notice: Notice, price: number, returnUrl: string) {
    const key = keyOf(user, notice, Sms);
    return payments.request({
      payerId: user.id,
      amount: price,
      purpose: '订阅短信通知',
      businessId: `DY${2025031800000 + ids.next('subscription')}`,
      returnUrl,
      // This is a function so that the paid time is read when payments calls it. Two requests can
      // be open for one key, as nothing is stored until one is paid.
      obstacle: () => (hasMonth(key) ? refuse('您已订阅，请勿重复支付') : undefined),
      onPaid() {
        chosen.set(key, true);
        // Counts 30 days from the payment, not from the request, and overwrites an earlier end
        // time.
        paidUntil.set(key, clock.ahead(30, 'day'));
      },
    });
  }

  return {
    listFor: (user: User): NotifyCategoryGroup[] =>
      GROUPS.map(({ name, notices }) => ({
        CategoryName: name,
        List: notices.map((notice) => ({
          NotifyCategoryName: notice.name,
          NotifyCategoryValue: notice.id,
          PhoneMsg: {
            ...stateOf(user, notice, Sms),
            PayType: notice.sms?.tariff,
            PayMoney: notice.sms?.price,
            ExpirationTime: paidUntil.get(keyOf(user, notice, Sms))?.slice(0, 10) ?? '',
          },
          EmailMsg: stateOf(user, notice, Email),
          InsideMsg: stateOf(user, notice, Site),
        })),
      })),

    /** Returns the payment needed first, if any. Within a paid month, unsubscribing and subscribing again is free. */
    change(user: User, change: SubscriptionChange): PayParameters | Refusal | undefined {
      const { SendWay: channel, IsSubscribe } = change;
      const notice = NOTICES.find(({ id }) => id === change.NotifyCategory);
      if (!notice || notice.fixed === channel) return refuse('该通知不支持修改');
      if (channel === Sms && !user.phone) return refuse('您还没有绑定手机');

      const key = keyOf(user, notice, channel);
      const isMonthly = channel === Sms && notice.sms?.tariff === NoticeTariff.Monthly;
      // Only switching on can ask for a payment. For `order-paid`, the first subscription asks for
      // 5. Switching off later stores false but leaves the paid time, so switching on again within
      // the 30 days skips this branch. `order-shipped` has a price per message, so its choice is
      // stored without a payment here.
      if (IsSubscribe && isMonthly && !hasMonth(key))
        return requestMonth(user, notice, notice.sms?.price ?? 0, change.ReturnUrl);
      chosen.set(key, IsSubscribe);
      return undefined;
    },
  };
}
