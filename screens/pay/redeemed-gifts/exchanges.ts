/*
 * Chooses the badge for an exchange by its words, and loads a page of exchanges together with the
 * answer to whether it is the last.
 */
import { type PresentFilter, presentsApi } from '#/core/api/gift/presents';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { BADGES, type BadgeLook } from '#/screens/pay/records/badges';

/** The service sends no code for the state, so its words decide. */
export function badgeLookOf(dealState: string): BadgeLook {
  // Waiting comes first, because such a text can also contain 完成.
  if (dealState.includes('等待')) return BADGES.waiting;
  // Words that are not known end here too, as failed.
  if (!/成功|完成/.test(dealState)) return BADGES.failed;
  return dealState === '支付成功' ? BADGES.paid : BADGES.done;
}

/**
 * `quiet` is set after the caller's options and so overrides theirs.
 */
export async function loadExchanges(State: PresentFilter, pageIndex: number, options?: CallOptions) {
  const page = await call(
    presentsApi.list,
    { State, PageIndex: pageIndex, PageSize: PAGE_SIZE },
    { ...options, quiet: true },
  );
  if (!page.ok) return page;
  const { PageResult, PageIndex = pageIndex, PageSize = PAGE_SIZE, TotalRecord } = page.data ?? {};
  const rows = PageResult ?? [];
  // With a total of 21, page 1 covers 20 and page 2 covers 40, so the second ends the list.
  // Without a total, or with 0, an empty page does.
  return { rows, ended: TotalRecord ? PageIndex * PageSize >= TotalRecord : rows.length === 0 };
}
