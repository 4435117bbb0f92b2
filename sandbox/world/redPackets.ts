import type { Clock } from '#/sandbox/world/clock';
import type { Ids } from '#/sandbox/world/ids';
import type { User, Users } from '#/sandbox/world/users';

/** What a packet can be limited to. */
export interface PacketScope {
  /** A game's name. */
  game?: string;
  /** A goods type's property, such as "游戏币". */
  goodsType?: string;
}

export interface RedPacket {
  id: string;
  name: string;
  face: number;
  /** The least order amount. */
  minimum: number;
  /** Any one of them must fit. Without any, the packet is for all goods. */
  scopes: PacketScope[];
  from: string;
  until: string;
  isUsed: boolean;
}

type NewPacket = Pick<RedPacket, 'name' | 'face' | 'minimum'> & Partial<RedPacket>;

const SEEDS: NewPacket[] = [
  { name: '全场通用红包', face: 5, minimum: 50 },
  { name: '会员日红包', face: 20, minimum: 300 },
  { name: '游戏币专享红包', face: 8.8, minimum: 88, scopes: [{ goodsType: '游戏币' }] },
  {
    name: '苍穹剑歌开服红包',
    face: 50,
    minimum: 1000,
    scopes: [
      { game: '苍穹剑歌', goodsType: '账号' },
      { game: '苍穹剑歌', goodsType: '装备' },
    ],
  },
];

const PAST_PACKETS = 40;
const OCCASIONS = ['周末狂欢红包', '签到奖励红包', '老友回归红包', '节日感恩红包', '积分兑换红包'];

/** The vouchers that the wallet lists and an order spends. */
export function createRedPackets(clock: Clock, ids: Ids, users: Users) {
  const packets = new Map<User, RedPacket[]>();

  /** The user's own list: change it in place. */
  function of(user: User) {
    const own = packets.get(user) ?? [];
    packets.set(user, own);
    return own;
  }

  function grant(user: User, details: NewPacket) {
    const packet: RedPacket = {
      id: String(560_000 + ids.next('red packet')),
      scopes: [],
      from: clock.stamp(),
      until: clock.ahead(30, 'day'),
      isUsed: false,
      ...details,
    };
    of(user).push(packet);
    return packet;
  }

  function stateOf({ isUsed, until }: RedPacket) {
    if (isUsed) return '已使用';
    return clock.now().isAfter(until) ? '已过期' : '未使用';
  }

  /**
   * The packets that can lower an order of this amount for such goods, the largest first. To spend one, set `isUsed`.
   */
  function usableFor(user: User, amount: number, goods: PacketScope) {
    const fits = ({ game = goods.game, goodsType = goods.goodsType }: PacketScope) =>
      game === goods.game && goodsType === goods.goodsType;
    return of(user)
      .filter((packet) => stateOf(packet) === '未使用' && amount >= packet.minimum)
      .filter(({ scopes }) => scopes.length === 0 || scopes.some(fits))
      .sort((one, other) => other.face - one.face);
  }

  const buyer = users.named('buyer');
  for (const seed of SEEDS) grant(buyer, { ...seed, from: clock.ago(3, 'day') });
  for (let week = 1; week <= PAST_PACKETS; week++) {
    const face = 2 + (week % 4) * 3;
    grant(buyer, {
      name: OCCASIONS[week % OCCASIONS.length] ?? '',
      face,
      minimum: face * 10,
      scopes: week % 3 === 0 ? [{ goodsType: '游戏币' }] : [],
      from: clock.ago(week + 2, 'week'),
      until: clock.ago(week, 'week'),
      isUsed: week % 2 === 1,
    });
  }

  return { of, grant, stateOf, usableFor };
}

export type RedPackets = ReturnType<typeof createRedPackets>;
