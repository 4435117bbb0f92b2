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
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { call } from '#/core/request/call';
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

/** The list below the tiles already shows a network failure. */
const SILENT = { isSilent: true };

/** The unread counts of the tiles and the tab. A logout clears them, and late answers are ignored. */
export function useBadges(UserToken: string) {
  const [counts, setCounts] = useState(NOTHING_UNREAD);
  const latestSums = useLatest();
  const latestConsultations = useLatest();
  const add = useOptionalLoads();

  const loadSums = useStableCallback(async () => {
    if (!UserToken) return true;
    const isCurrent = latestSums.begin();
    const answer = await call(conversationsApi.unreadSums, { BusinessId: BUSINESSES, UserToken }, SILENT);
    if (!answer.ok || !Array.isArray(answer.data) || !isCurrent()) return answer;
    const list = answer.data.filter(Boolean);
    void unreadStore.replace(list);
    setCounts((now) => handleBadge(now, list));
    return answer;
  });
  const updateBadge = useStableCallback(() => add(loadSums));

  function getUnReadMessage() {
    void updateBadge();
    return add(async () => {
      const isCurrent = latestConsultations.begin();
      const total = await call(userMessageApi.unreadTotal, { appid: GoodsDetailServiceAppID }, SILENT);
      if (total.ok && isCurrent()) setCounts((now) => ({ ...now, consultation: Number(total.data) || 0 }));
      return total;
    }, 'consultations');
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
