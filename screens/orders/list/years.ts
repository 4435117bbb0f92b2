import { MineUserInfoKey } from '#/core/constants/storageKeys';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { newestYear } from '#/core/orders/newestYear';
import { storage } from '#/core/platform/storage';
import type { MineUserInfo } from '#/core/session/mineUserInfo';

const FIRST_YEAR = 2019;

/** The service lists one year at a time. */
export interface Position {
  QueryYear: number;
  PageIndex: number;
}

export const newestPosition = (): Position => ({ QueryYear: newestYear(), PageIndex: 1 });

/**
 * The first year that can have orders. This is the year of the user's registration, if that is stored as a plain year.
 */
export async function readFloorYear() {
  const registered = Number((await storage.getJson<MineUserInfo>(MineUserInfoKey))?.RegeditTime);
  return Math.max(registered || 0, FIRST_YEAR);
}

/** The position after `at`, which returned `answered` rows. Only a full page means that its year has more. */
export function positionAfter(at: Position, answered: number, floorYear: number): Position | null {
  if (answered >= PAGE_SIZE) return { ...at, PageIndex: at.PageIndex + 1 };
  return at.QueryYear > floorYear ? { QueryYear: at.QueryYear - 1, PageIndex: 1 } : null;
}

/** The first pages of a year and of all before it. */
export const yearsFrom = ({ QueryYear }: Position, floorYear: number): Position[] =>
  Array.from({ length: QueryYear - floorYear + 1 }, (_, back) => ({
    QueryYear: QueryYear - back,
    PageIndex: 1,
  }));
