/*
 * Loads a page of red packets in two calls, first the packets and then the conditions for their
 * ids, and joins both into rows. If the second call fails, the packets still show without
 * conditions, and its outcome is handed on in `additions`.
 */
import {
  type MemberRedPacket,
  memberRedPacketsApi,
  type RedPacketFilter,
} from '#/core/api/hb/memberRedPackets';
import { orderRedPacketsApi } from '#/core/api/order/redPackets';
import { isShortPage, reachesTotal } from '#/core/hooks/endRules';
import type { Page, PageAnswer, PageContext } from '#/core/hooks/pages';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import { dataOrNull, NO_ANSWER } from '#/core/request/outcome';

export interface RedPacketRow extends MemberRedPacket {
  /** One condition per line. */
  Conditions?: string;
  /** The scope panel is unfolded. */
  isSelect?: boolean;
}

/** Loads one page of red packets, with their conditions. */
export async function loadRedPackets(
  PageIndex: number,
  { query: State, rows: before, options, isCurrent }: PageContext<RedPacketRow, RedPacketFilter>,
): PageAnswer<Page<RedPacketRow>> {
  const page = await call(
    memberRedPacketsApi.list,
    { PageIndex, PageSize: PAGE_SIZE, State, RedpacketBusiness: 0 },
    options,
  );
  if (!page.ok) return page;
  // The query may have changed during the first call; stopping here spares the second one.
  if (!isCurrent()) return NO_ANSWER;
  const packets = page.data?.PageResult ?? [];
  // Without packets there are no ids to ask about.
  if (packets.length === 0) return { rows: [], ended: true };

  const ids = packets.map(({ Id }) => Id);
  const conditions = await call(orderRedPacketsApi.getUserRedEnvelopeCondition, ids, options);
  const entries = dataOrNull(conditions) ?? [];

  const rows = packets.map((packet, index) => {
    // Entries are paired by position and then checked by id, so a gap in the answer costs a packet
    // its conditions but does not give it those of another.
    const entry = entries[index];
    // Two services write this id, and nothing promises that both write it as a text.
    const isOwn = entry && String(entry.UserRedPacketId) === String(packet.Id);
    return { ...packet, Conditions: isOwn ? entry.Conditions?.join('\n') : undefined };
  });
  // After a failed second call `entries` is empty and would look like a short last page, so the
  // packets are counted instead: 20 of them let the list go on.
  return {
    rows,
    additions: [conditions],
    ended:
      isShortPage(conditions.ok ? entries : packets, PAGE_SIZE) ||
      reachesTotal(before.length + rows.length, page.data?.TotalRecord),
  };
}
