import { storage } from '#/core/platform/storage';

export interface RecentGameChoice {
  Icon?: string;
  Name: string;
  Id: string;
}

/** Buying and selling each remember their own games. */
export type TradeSide = 'Buy' | 'Sell';

const MAX_CHOICES = 5;

const keyOf = (side: TradeSide) => (side === 'Buy' ? 'BuyRecentChoices' : 'SellRecentChoices');

/** Anything but a list counts as unreadable, and entries that name no game are left out. */
function parse(text: string): RecentGameChoice[] | undefined {
  try {
    const list: unknown = JSON.parse(text);
    return Array.isArray(list) ? list.filter((entry) => entry?.Id).slice(0, MAX_CHOICES) : undefined;
  } catch {
    return undefined;
  }
}

/** Newest first. Undefined when nothing readable is stored. */
export async function readRecentChoices(side: TradeSide) {
  const text = await storage.get(keyOf(side));
  return text ? parse(text) : undefined;
}

/** Puts the game first. An unreadable list is replaced, unless `keepUnreadable` is set. */
export async function recordRecentChoice(
  side: TradeSide,
  { Icon, Name, Id }: RecentGameChoice,
  { keepUnreadable = false } = {},
) {
  const text = await storage.get(keyOf(side));
  const stored = text ? parse(text) : [];
  if (!stored && keepUnreadable) return;
  const others = (stored ?? []).filter((choice) => choice.Id !== Id);
  await storage.setJson(keyOf(side), [{ Icon, Name, Id }, ...others].slice(0, MAX_CHOICES));
}
