/*
 * Keeps one in-memory list of messages per user. A list is filled from the seed counts the first
 * time it is read, or the first time a warning or a removal touches it, because each of those goes
 * through `of`. Sending and removing store a new array instead of changing the old one, so read
 * the list again through `of` after a change.
 */
import { MERCHANT_WARNING } from '#/core/api/thirdbind/siteMessages';
import type { Clock } from '#/sandbox/world/clock';
import type { Ids } from '#/sandbox/world/ids';
import { orderId } from '#/sandbox/world/orders/record';
import type { User } from '#/sandbox/world/users';

export interface Notice {
  id: string;
  html: string;
  category: number;
  isRead: boolean;
  at: string;
}

const GENERAL = 1;

const NEWS = [
  (serial: number) => `您的订单 ${orderId(-serial)} 已交易成功，感谢您对平台的信任。`,
  (serial: number) => `<p>您获得了 <b>${serial * 5} 积分</b>，可在积分商城兑换红包与钻石。</p>`,
  (serial: number) => `您收藏的商品降价了 ${serial + 8} 元，库存有限，先到先得。`,
  (serial: number) => `您的账号在一台新设备上登录（编号 ${7300 + serial}）。如非本人操作，请立即修改密码。`,
];
const warning = (serial: number) => `订单 ${orderId(-serial)} 发货超时，已记警告一次。请按承诺的时效发货。`;

/** How many unread and read messages an account starts with. Every twentieth is a warning. */
const SEEDS: Record<string, [unread: number, read: number]> = {
  buyer: [45, 3],
  seller: [2, 4],
  merchant: [21, 0],
};

/** Each user's site messages, newest first. */
export function createSiteMessages(clock: Clock, ids: Ids) {
  const boxes = new Map<User, Notice[]>();

  function seed({ id, handle }: User): Notice[] {
    const [unread, read] = SEEDS[handle] ?? [0, 0];
    return Array.from({ length: unread + read }, (_, index) => {
      // Serials count from 1 at the newest message. The buyer's 48 messages have warnings at
      // serials 20 and 40. The merchant's 21 have one at serial 20, which is unread because its
      // index, 19, is below 21.
      const serial = index + 1;
      const isWarning = serial % 20 === 0;
      return {
        id: `${id}-${serial}`,
        html: (isWarning ? warning : (NEWS[index % NEWS.length] ?? warning))(serial),
        category: isWarning ? MERCHANT_WARNING : GENERAL,
        isRead: index >= unread,
        at: clock.ago(40 + index * 433, 'minute'),
      };
    });
  }

  function of(user: User) {
    const box = boxes.get(user) ?? seed(user);
    boxes.set(user, box);
    return box;
  }

  return {
    of,

    /** Sends a merchant a warning. */
    warn(user: User, html: string) {
      const id = `${user.id}-warning-${ids.next('merchant warning')}`;
      const message = { id, html, category: MERCHANT_WARNING, isRead: false, at: clock.stamp() };
      // `of(user)` runs before `set`, so a first warning lands in front of the seeded messages
      // instead of replacing them.
      boxes.set(user, [message, ...of(user)]);
    },

    remove: (user: User, ids: string[]) =>
      void boxes.set(
        user,
        of(user).filter(({ id }) => !ids.includes(id)),
      ),
  };
}
