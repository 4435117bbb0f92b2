import { cdKeysApi } from '#/core/api/gift/cdKeys';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';

const FILTER = { State: 9, StartDate: '', EndDate: '', Keyword: '' };

/** One page of the codes that the user has redeemed, newest first. */
export const loadRedeemed = (PageIndex: number) =>
  call(cdKeysApi.redeemed, { PageIndex, PageSize: PAGE_SIZE, ...FILTER });
