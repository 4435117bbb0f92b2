/*
 * Keeps the gift codes with their redemptions, and turns a valid code into a red packet. The list
 * mixes unused codes with a generated past of the buyer, and a code counts as used once `redeemed`
 * is set.
 */
import { refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import type { RedPackets } from '#/sandbox/world/redPackets';
import type { User, Users } from '#/sandbox/world/users';

interface GiftCode {
  code: string;
  name: string;
  redeemed?: { by: User; at: string };
}

/** Each can be redeemed once, and grants a red packet. */
const UNUSED: GiftCode[] = [
  { code: 'VELMORA2025', name: '周年庆礼包' },
  { code: 'VIP#8&8%', name: '贵宾专属礼包' },
];

const PAST_CODES = 45;
const PAST_NAMES = ['新手成长礼包', '苍穹剑歌开服礼包', '直播间福利礼包', '周末加油礼包', '老友回归礼包'];

export function createGiftCodes(clock: Clock, users: Users, redPackets: RedPackets) {
  // The sums stay within six base-36 digits, so the codes are distinct and equally long.
  // Redemption times step back 131 hours each, from 20 hours ago.
  const past = Array.from(
    { length: PAST_CODES },
    (_, index): GiftCode => ({
      code: `VEL${(60_466_176 + (index + 1) * 39_916_801).toString(36).toUpperCase()}`,
      name: PAST_NAMES[index % PAST_NAMES.length] ?? '',
      redeemed: { by: users.named('buyer'), at: clock.ago(20 + index * 131, 'hour') },
    }),
  );
  // Copies the seeds because `redeem` writes to them; otherwise a redemption would carry over to
  // the next call of `createGiftCodes`.
  const codes = [...UNUSED.map((seed) => ({ ...seed })), ...past];

  return {
    redeem(user: User, typed: string) {
      // Compares exactly, so case and spaces matter.
      const found = codes.find(({ code }) => code === typed);
      if (!found) return refuse('兑换码不存在，请核对后重试');
      if (found.redeemed) return refuse('该兑换码已被使用');
      found.redeemed = { by: user, at: clock.stamp() };
      redPackets.grant(user, { name: `${found.name}红包`, face: 10, minimum: 100 });
      return undefined;
    },

    /** Newest first. */
    redeemedBy: (user: User) =>
      codes
        .flatMap(({ code, name, redeemed }) =>
          redeemed?.by === user ? [{ code, name, at: redeemed.at }] : [],
        )
        .sort((one, other) => other.at.localeCompare(one.at)),
  };
}
