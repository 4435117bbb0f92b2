/*
 * Holds merchants' flow packets, from purchase through use to removal. Whether a packet is usable
 * is worked out from what is left and the clock at each query, so letting time pass expires
 * packets without any update. Buying only requests a payment, and the packet is added once that is
 * paid.
 */
import dayjs from 'dayjs';
import { type FlowPacket, FlowPacketStatus } from '#/core/api/order/flowPackets';
import { refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import type { Payments } from '#/sandbox/world/funds/payments';
import type { Ids } from '#/sandbox/world/ids';
import type { User, Users } from '#/sandbox/world/users';

interface Packet {
  id: string;
  name: string;
  amount: number;
  left: number;
  expiresAt: string;
  /**
   * Stays set when the packet runs out or expires, so `statusOf` checks usability first.
   */
  isInUse: boolean;
}

export const PACKET_TIERS = [
  { id: 'flow-bronze', name: '青铜流量包', amount: 1000, days: 30, price: 9.9 },
  { id: 'flow-silver', name: '白银流量包', amount: 5000, days: 30, price: 45 },
  { id: 'flow-gold', name: '黄金流量包', amount: 20_000, days: 60, price: 168 },
  { id: 'flow-diamond', name: '钻石流量包', amount: 100_000, days: 90, price: 780 },
] as const;

type Tier = (typeof PACKET_TIERS)[number];

const EXPIRED_PACKETS = 24;

/** Each receiving merchant's flow packets, the newest first. */
export function createFlowPackets(clock: Clock, ids: Ids, users: Users, payments: Payments) {
  // Keyed by the user object itself, so lookups need the same object and not a copy with an equal
  // id.
  const held = new Map<User, Packet[]>();
  const of = (user: User) => held.get(user) ?? [];

  // The last argument keeps the fraction. Without it, a packet with 30 minutes left would give 0
  // and count as expired.
  const hoursLeft = ({ expiresAt }: Packet) => dayjs(expiresAt).diff(clock.now(), 'hour', true);
  const isUsable = (packet: Packet) => packet.left > 0 && hoursLeft(packet) > 0;

  function statusOf(packet: Packet) {
    if (!isUsable(packet)) return undefined;
    return packet.isInUse ? FlowPacketStatus.InUse : FlowPacketStatus.Usable;
  }

  // Rounds down: 23.5 hours reads as 23 hours, and 72.9 hours as 3 days.
  function remainingOf(packet: Packet) {
    const hours = hoursLeft(packet);
    if (hours <= 0) return '已经过期';
    if (hours < 1) return '即将过期';
    return hours < 24 ? `${Math.floor(hours)}小时` : `${Math.floor(hours / 24)}天`;
  }

  // Returns the stored object, not a copy, so a caller can still change the packet that is held.
  function add(user: User, packet: Omit<Packet, 'id' | 'isInUse'>) {
    const added = { ...packet, id: String(7000 + ids.next('flow packet')), isInUse: false };
    held.set(user, [added, ...of(user)]);
    return added;
  }

  function seed(user: User) {
    const [bronze, silver, gold] = PACKET_TIERS;
    const addTier = ({ name, amount }: Tier, expiresAt: string, share: number) =>
      add(user, { name, amount, left: amount * share, expiresAt });

    // Runs from the oldest to the newest, because `add` puts each packet in front. Age 23, for
    // example, gives a bronze packet that expired 207 days ago with 3/10 of its 1000 left, which
    // is 300.
    for (let age = EXPIRED_PACKETS; age > 0; age--)
      addTier(age % 3 ? bronze : silver, clock.ago(age * 9, 'day'), (age % 4) / 10);
    addTier(bronze, clock.ahead(30, 'minute'), 0.05);
    addTier(silver, clock.ahead(13, 'hour'), 0.6);
    addTier(gold, clock.ahead(45, 'day'), 1);
    addTier(silver, clock.ahead(73, 'hour'), 0.25).isInUse = true;
  }
  seed(users.named('merchant'));

  return {
    of,
    isUsable,
    isSpent: (packet: Packet) => !isUsable(packet),

    toWire: (packet: Packet): FlowPacket => ({
      Id: packet.id,
      PacketName: packet.name,
      FlowPacket: packet.amount,
      RemainFlowPacket: packet.left,
      RemainDay: remainingOf(packet),
      Status: statusOf(packet),
    }),

    use(user: User, id: string) {
      const chosen = of(user).find((packet) => packet.id === id);
      if (!chosen || !isUsable(chosen)) return refuse('该流量包已失效');
      // Sets the flag on the chosen packet and clears it on the rest in one pass, so at most one
      // is in use. A refusal above leaves the earlier choice in place.
      for (const packet of of(user)) packet.isInUse = packet === chosen;
      return undefined;
    },

    // All or nothing: one usable packet among the ids refuses the whole removal. Unknown ids are
    // ignored as long as at least one matches.
    remove(user: User, removed: string[]) {
      const kept = of(user).filter(({ id }) => !removed.includes(id));
      if (kept.length === of(user).length) return refuse('流量包不存在');
      if (of(user).some((packet) => removed.includes(packet.id) && isUsable(packet)))
        return refuse('流量包仍可使用，不能删除');
      held.set(user, kept);
      return undefined;
    },

    requestPayment(user: User, tierId: string, returnUrl = '') {
      const tier = PACKET_TIERS.find(({ id }) => id === tierId);
      if (!tier) return refuse('该流量包已下架');
      const { name, amount, days, price } = tier;
      return payments.request({
        payerId: user.id,
        amount: price,
        purpose: '购买收货流量包',
        businessId: `LL${2025031800000 + ids.next('flow packet purchase')}`,
        returnUrl,
        // The expiry is computed when the payment completes, so time spent before paying does not
        // shorten the packet's days.
        onPaid: () => void add(user, { name, amount, left: amount, expiresAt: clock.ahead(days, 'day') }),
      });
    },
  };
}
