import { useEffect, useState } from 'react';
import { userMessageApi } from '#/core/api/consult/userMessage';
import { conversationsApi } from '#/core/api/imservice/conversations';
import type { BusinessUnreadCount } from '#/core/api/velpush/hub';
import { UserLoginOutSuccessNoti, UserUnreadNumChangeNoti } from '#/core/constants/events';
import {
  AfterSaleBusinessID,
  BeforeSaleBusinessID,
  GoodsDetailServiceAppID,
  IMBusinessID,
  OrderBusinessID,
} from '#/core/constants/settings';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { unreadStore } from '#/core/unread/unreadStore';

const BUSINESSES = [BeforeSaleBusinessID, OrderBusinessID, AfterSaleBusinessID, IMBusinessID];

/** `chats` is the sum of all chat businesses, also of those without a tile. */
const NOTHING_UNREAD = { consultation: 0, order: 0, afterSale: 0, chats: 0 };

export type UnreadCounts = typeof NOTHING_UNREAD;

/** A business that the list does not name keeps its count. */
function handleBadge(counts: UnreadCounts, list: readonly BusinessUnreadCount[]): UnreadCounts {
  const countOf = (businessId: string) => list.find(({ BusinessId }) => BusinessId === businessId)?.Count;
  return {
    ...counts,
    order: countOf(OrderBusinessID) ?? counts.order,
    afterSale: countOf(AfterSaleBusinessID) ?? counts.afterSale,
    chats: list.reduce((total, { Count }) => total + (Number(Count) || 0), 0),
  };
}

/** The unread counts of the tiles and the tab. A logout empties them and drops the answers that are still due. */
export function useBadges(UserToken: string) {
  const [counts, setCounts] = useState(NOTHING_UNREAD);
  const latestSums = useLatest();
  const latestConsultations = useLatest();

  const updateBadge = useStableCallback(async () => {
    if (!UserToken) return;
    const isCurrent = latestSums.begin();
    const list = dataOrNull(await call(conversationsApi.unreadSums, { BusinessId: BUSINESSES, UserToken }));
    if (!Array.isArray(list) || !isCurrent()) return;
    void unreadStore.replace(list);
    setCounts((now) => handleBadge(now, list.filter(Boolean)));
  });

  async function getUnReadMessage() {
    const isCurrent = latestConsultations.begin();
    const total = await call(userMessageApi.unreadTotal, { appid: GoodsDetailServiceAppID });
    if (!total.ok || !isCurrent()) return;
    setCounts((now) => ({ ...now, consultation: Number(total.data) || 0 }));
    await updateBadge();
  }

  useEffect(() => {
    if (UserToken) void updateBadge();
  }, [UserToken, updateBadge]);

  useAppEvent(UserUnreadNumChangeNoti, (list) => setCounts((now) => handleBadge(now, list)));
  useAppEvent(UserLoginOutSuccessNoti, () => {
    latestSums.cancel();
    latestConsultations.cancel();
    setCounts(NOTHING_UNREAD);
  });

  return { counts, updateBadge, getUnReadMessage };
}
