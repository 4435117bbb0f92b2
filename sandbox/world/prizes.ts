/*
 * Holds the demo buyer's lucky draw prizes and takes in the receiving details for those that are
 * delivered. A few recent prizes cover the different states, and a long row of paid-out ones
 * follows. Each world spreads the seeds into new prize objects, so `giveReceiver` changes that
 * world's prize and not the seed.
 */
import type { FormValue } from '#/core/api/form/generalForm';
import { DELIVERED_PRIZE, PrizeExchangeState } from '#/core/api/luckydraw/draws';
import type { ReceiverInfoItem } from '#/core/api/luckydraw/receiverInfo';
import { type Emblem, pictures } from '#/sandbox/art/pictures';
import { refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import { FIELDS } from '#/sandbox/world/forms/fields';
import { fieldOf } from '#/sandbox/world/forms/forms';
import type { User, Users } from '#/sandbox/world/users';

export interface Prize {
  id: string;
  name: string;
  emblem: Emblem;
  kind: string;
  state: PrizeExchangeState;
  remark: string;
  wonAt: string;
  /** What the winner has filled in to receive a delivered prize. */
  receiver?: ReceiverInfoItem[];
}

/**
 * The id and the time are left out because they follow from the position in the list.
 */
type PrizeSeed = Omit<Prize, 'id' | 'wonAt'>;

const { AwaitingShipment, Failed, Processing, Shipped, Succeeded } = PrizeExchangeState;

/**
 * Cut down to the same three properties that `giveReceiver` keeps, so seeded and submitted details
 * have one shape.
 */
const RECEIVER: ReceiverInfoItem[] = [
  { ...FIELDS.receiver, Value: '林晓' },
  { ...FIELDS.account, Value: 'linxiao_2019' },
  { ...FIELDS.profession, Value: '剑士' },
  { ...FIELDS.screenshot, Value: pictures.screenshot('prize') },
  { ...FIELDS.phone, Value: '13800138000' },
].map(({ FldType, FldName, Value }) => ({ FldType, FldName, Value }));

/**
 * Sets the `kind` that `giveReceiver` checks before it accepts any details.
 */
const delivered = (name: string, emblem: Emblem, state: PrizeExchangeState, remark: string): PrizeSeed => ({
  name,
  emblem,
  state,
  remark,
  kind: DELIVERED_PRIZE,
});

const RECENT: PrizeSeed[] = [
  delivered('苍穹剑歌限定武器', 'sword', Processing, '请完善收货信息'),
  { name: '88积分', emblem: 'coins', kind: '积分', state: Succeeded, remark: '已发放到账户' },
  { ...delivered('典藏时装礼盒', 'chest', AwaitingShipment, '3个工作日内发放'), receiver: RECEIVER },
  { name: '手续费减免券', emblem: 'ticket', kind: '卡券', state: Failed, remark: '已超过兑奖期限' },
  { ...delivered('王者之冠头饰', 'crown', Shipped, '已通过游戏邮件发放'), receiver: RECEIVER },
];

const PAST_PRIZES = 40;

/**
 * Even positions are red packets of 2 to 6 yuan, odd ones 20, 40 or 60 points. Index 6 gives 3
 * yuan, index 7 gives 20 points.
 */
const pastPrize = (index: number): PrizeSeed => ({
  ...(index % 2 === 0
    ? { name: `${2 + (index % 5)}元通用红包`, emblem: 'gift', kind: '红包' }
    : { name: `${10 * (1 + (index % 6))}积分`, emblem: 'coins', kind: '积分' }),
  state: Succeeded,
  remark: '已发放到账户',
});

/** What users have won in the lucky draw. */
export function createPrizes(clock: Clock, users: Users) {
  // The recent prizes must come first, since the position sets the age: index 0 was won 3 hours
  // ago, index 1 62 hours ago.
  const seeds = [...RECENT, ...Array.from({ length: PAST_PRIZES }, (_, index) => pastPrize(index))];
  const won = seeds.map(
    (seed, index): Prize => ({
      ...seed,
      id: String(91_500 - index),
      wonAt: clock.ago(3 + index * 59, 'hour'),
    }),
  );

  /** Newest first. */
  const of = (user: User) => (user === users.named('buyer') ? won : []);

  return {
    of,
    // Searches the user's own prizes only, so another user's id finds nothing.
    find: (user: User, id: string | undefined) => of(user).find((prize) => prize.id === id),

    // Every refusal comes before the first change to the prize. Details can be given once: after
    // that `receiver` is set and the next attempt is refused.
    giveReceiver(prize: Prize, values: FormValue[]) {
      if (prize.kind !== DELIVERED_PRIZE) return refuse('该奖品无需填写收货信息');
      if (prize.receiver) return refuse('收货信息已提交，请勿重复提交');
      // Joins each answer to its field's definition, which supplies the required flag and the name
      // used in the refusal.
      const given = values.map(({ FldId, FldValue }) => ({ ...fieldOf(FldId), Value: FldValue }));
      const missing = given.find(({ IsRequired, Value }) => IsRequired && !Value);
      if (missing) return refuse(`请填写${missing.FldName}`);
      // Optional fields left empty are dropped here, after the check for required ones.
      prize.receiver = given
        .filter(({ Value }) => Value)
        .map(({ FldType, FldName, Value }) => ({ FldType, FldName, Value }));
      prize.remark = '收货信息审核中';
      return undefined;
    },
  };
}
