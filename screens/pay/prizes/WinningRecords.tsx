/*
 * Lists the prizes under four tabs of exchange states. The key of the chosen tab is the list's
 * query: it goes to the service as `ExchangeState` and to each row as `tab`, and a press on a tab
 * hands its key to `list.refresh`.
 */
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import { RecordTabs } from '#/components/tabs/RecordTabs';
import { drawsApi, type LuckyDrawRecord, PrizeExchangeState } from '#/core/api/luckydraw/draws';
import { useAppEvent } from '#/core/events/useAppEvent';
import { countedPage } from '#/core/hooks/endRules';
import type { PageContext } from '#/core/hooks/pages';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { useRecordList } from '#/core/hooks/useRecordList';
import { call } from '#/core/request/call';
import { PrizeRow } from './PrizeRow';

/** A tab's position is also its filter. */
const TABS = [
  { key: PrizeExchangeState.All, label: '全部' },
  { key: PrizeExchangeState.Processing, label: '处理中' },
  { key: PrizeExchangeState.Succeeded, label: '兑奖成功' },
  { key: PrizeExchangeState.Failed, label: '兑奖失败' },
];

async function getWinningRecordData(
  PageIndex: number,
  { query: ExchangeState, rows, options }: PageContext<LuckyDrawRecord, PrizeExchangeState>,
) {
  const page = await call(drawsApi.list, { PageIndex, PageSize: PAGE_SIZE, ExchangeState }, options);
  // A failed answer goes back untouched, so the list can see the failure; a successful one is
  // combined with the rows loaded so far.
  return page.ok ? countedPage(page.data, rows) : page;
}

export function WinningRecords() {
  const { list, scroller } = useRecordList({ query: PrizeExchangeState.All, load: getWinningRecordData });
  // The reload keeps the chosen tab: opened on 0 and switched to 1, the list asks for state 1
  // again.
  useAppEvent('AddReceipts', list.reload);

  return (
    <Page header={<RecordTabs tabs={TABS} value={list.query} onChange={list.refresh} />}>
      <PagedList
        ref={scroller}
        list={list}
        renderItem={({ item }) => <PrizeRow record={item} tab={list.query} />}
      />
    </Page>
  );
}
