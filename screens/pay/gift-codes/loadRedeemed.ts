import { cdKeysApi } from '#/core/api/gift/cdKeys';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

/** Always the same values, since the page offers no filter. */
const FILTER = { State: 9, StartDate: '', EndDate: '', Keyword: '' };

/** One page of the codes that the user has redeemed, newest first. */
export const loadRedeemed = (PageIndex: number, options?: CallOptions) =>
  call(cdKeysApi.redeemed, { PageIndex, PageSize: PAGE_SIZE, ...FILTER }, options);
