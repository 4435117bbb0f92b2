/*
 * Keeps seller settings in memory, one object for each user, built from defaults on first use;
 * only the praise count depends on the handle, and is 0 for those not listed.
 */
import type { PublishChoice } from '#/core/api/game/publishHistory';
import type { User } from '#/sandbox/world/users';

interface SellerSettings {
  isOnline: boolean;
  wantsVoiceNotice: boolean;
  wasOfferedVoiceNotice: boolean;
  praiseCount: number;
  /** Newest first. */
  publishChoices: PublishChoice[];
}

const PRAISE_COUNTS: Record<string, number> = { seller: 128, 'email-only': 460, merchant: 2346 };

/** What each user has set as a seller. Handlers change it in place. */
export function createSellers() {
  const settings = new Map<User, SellerSettings>();

  return {
    of(user: User): SellerSettings {
      const own = settings.get(user) ?? {
        isOnline: true,
        wantsVoiceNotice: false,
        wasOfferedVoiceNotice: false,
        praiseCount: PRAISE_COUNTS[user.handle] ?? 0,
        publishChoices: [],
      };
      // Stores the defaults even on a mere read, or changes made to the returned object would be
      // lost.
      settings.set(user, own);
      return own;
    },
  };
}
