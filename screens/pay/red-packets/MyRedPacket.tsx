/*
 * Shows the member's red packets under four filter tabs, page by page through `loadRedPackets`.
 * Whether a packet is unfolded is kept in the list's own rows and not in the item, so `toggle`
 * rewrites the row. A deletion runs under a submit lock and then either drops the row or, after a
 * failure, reloads the list.
 */
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import { RecordTabs } from '#/components/tabs/RecordTabs';
import { memberRedPacketsApi, RedPacketFilter } from '#/core/api/hb/memberRedPackets';
import { CommonTransparent } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { keeping } from '#/core/hooks/pages';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useRecordList } from '#/core/hooks/useRecordList';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { onFirstTap } from '#/core/platform/gestures/doubleTap';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { loadRedPackets, type RedPacketRow } from './loadRedPackets';
import { RedPacketItem } from './RedPacketItem';

const TABS = [
  { key: RedPacketFilter.All, label: '所有红包' },
  { key: RedPacketFilter.Usable, label: '可用红包' },
  { key: RedPacketFilter.Used, label: '已使用' },
  { key: RedPacketFilter.Expired, label: '已过期' },
];

/**
 * Defined outside the screen, since a component created during a render would be a new type each
 * time and be mounted anew.
 */
const Gap = () => <CommonSeparator height={space.md} color={CommonTransparent} bgColor={CommonTransparent} />;

export function MyRedPacket() {
  const { list, scroller } = useRecordList({
    query: RedPacketFilter.All,
    load: loadRedPackets,
    keyOf: ({ Id }) => Id,
    recall: keeping('Conditions', 'isSelect'),
  });
  const isMounted = useIsMounted();

  // The matching row is replaced by a changed copy and the others keep their identity. A row that
  // was not toggled before has no `isSelect`, and the negation makes it true.
  const toggle = ({ Id }: RedPacketRow) =>
    list.setRows((rows) => rows.map((row) => (row.Id === Id ? { ...row, isSelect: !row.isSelect } : row)));

  const deleteRedPacket = useSubmitLock(async (_, { Id }: RedPacketRow) => {
    const deleted = await call(memberRedPacketsApi.remove, { Id });
    if (deleted.ok) ToastUtil.showText('红包记录已删除');
    // The message above appears even if the screen has been left meanwhile; the list is touched
    // only while the screen is mounted.
    if (!isMounted()) return;
    if (!deleted.ok) return list.reload();
    // The row is found by its id, because its position may have changed while the call was
    // running.
    list.drop((row) => row.Id === Id);
  });

  return (
    <Page header={<RecordTabs tabs={TABS} value={list.query} onChange={list.refresh} />}>
      <PagedList
        ref={scroller}
        list={list}
        contentContainerStyle={{ paddingTop: space.sm }}
        ItemSeparatorComponent={Gap}
        renderItem={({ item }) => (
          <RedPacketItem
            packet={item}
            onToggle={() => toggle(item)}
            onDelete={onFirstTap(() => deleteRedPacket(item))}
          />
        )}
      />
    </Page>
  );
}
