import type { PublishShop, SafeGuardOption } from '#/core/api/goods/publishing';
import { isFilled } from '#/core/validation/emptiness';

/** For how long the money of a sale is held back, when it is. */
interface SafeGuardChoice {
  safeGuardOn: boolean;
  /** None while it is off, and where the stored option is no longer offered. */
  safeGuardIndex?: number;
}

export const isSafeGuardForced = ({ SafeGurardConfig }: PublishShop) => SafeGurardConfig?.IsForce === true;

export const safeGuardOptions = ({ SafeGurardConfig }: PublishShop) =>
  SafeGurardConfig?.GameSafeGuradConfig ?? [];

/** Counts in hours up to a day, and in started days beyond. */
export function handlePassDay({ PassDay }: SafeGuardOption) {
  const hours = Number(PassDay);
  return hours > 24 ? `延迟${Math.ceil(hours / 24)}天` : `延迟${hours}小时`;
}

/** The choice to start with. `stored` is the period of goods that are edited. */
export function startSafeGuard(shop: PublishShop, stored?: string | number | null): SafeGuardChoice {
  const options = safeGuardOptions(shop);
  const index = options.findIndex(({ PassDay }) => String(PassDay) === String(stored));
  if (isSafeGuardForced(shop)) return { safeGuardOn: true, safeGuardIndex: Math.max(index, 0) };
  return {
    safeGuardOn: isFilled(stored) && options.length > 0,
    safeGuardIndex: index < 0 ? undefined : index,
  };
}
