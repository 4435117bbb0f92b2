import { useEffect, useState } from 'react';
import { ACTIVITY_CATEGORY, articlesApi } from '#/core/api/cms/articles';
import { userTokenApi } from '#/core/api/newuser/userToken';
import { siteMessagesApi } from '#/core/api/thirdbind/siteMessages';
import { UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { keepTrying } from '#/core/hooks/keepTrying';
import { useLatest } from '#/core/hooks/useLatest';
import { type LoadStatus, useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useOnFront } from '#/core/navigation/useOnFront';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { useBadges } from './useBadges';
import { useConversations } from './useConversations';

const getSystemMessage = (options: CallOptions) =>
  call(siteMessagesApi.list, { PageIndex: 1, PageSize: 1 }, options);

/**
 * The state of the Message tab, which lives as long as the app. All data of a user depends on their IM token. A logout
 * clears the token. This ends the hub client, empties the rows and drops late answers.
 */
export function useInbox() {
  const [userToken, setUserToken] = useState('');
  /** Replaces the list's status while there is no token. */
  const [tokenStatus, setTokenStatus] = useState<LoadStatus>('ready');
  const latest = useLatest();

  const { counts, updateBadge, getUnReadMessage } = useBadges(userToken);
  const { list, remove } = useConversations(userToken, updateBadge);
  const siteMessage = useLoad(getSystemMessage, {
    key: userToken,
    enabled: userToken !== '',
  });
  const activity = useLoad((options) =>
    call(articlesApi.page, { CategoryNum: ACTIVITY_CATEGORY, PageIndex: 1, pageSize: 1 }, options),
  );

  const getUserToken = useStableCallback(async (isSilent?: boolean) => {
    const isCurrent = latest.begin();
    if (!isSilent) setTokenStatus('loading');
    const token = dataOrNull(await call(userTokenApi.userToken, undefined, { isSilent }))?.UserToken;
    if (!isCurrent()) return;
    if (!token) setTokenStatus('failed');
    else if (token !== userToken) setUserToken(token);
    else await Promise.all([updateBadge(), siteMessage.reload()]);
  });

  useEffect(() => {
    const isCurrent = latest.begin();
    void LoginTool.checkLogin().then((login) => {
      if (!isCurrent()) return;
      if (!login.ok) setTokenStatus('failed');
      else if (login.data) void getUserToken();
    });
  }, [latest, getUserToken]);

  // Keep asking for the token, even after a refusal: without it, no screen receives news of orders.
  const isTokenMissing = !userToken && tokenStatus === 'failed';
  useEffect(
    () => (isTokenMissing ? keepTrying(() => getUserToken(true)) : undefined),
    [isTokenMissing, getUserToken],
  );

  useAppEvent(UserLoginSuccessNoti, () => getUserToken());
  useAppEvent(UserLoginOutSuccessNoti, () => {
    latest.cancel();
    setUserToken('');
    setTokenStatus('ready');
  });

  const reload = useStableCallback(async () => {
    void getUnReadMessage();
    if (userToken) return (await Promise.all([list.reload(), siteMessage.reload()]))[0];
    await getUserToken();
    return undefined;
  });
  useOnFront(async () => (await LoginTool.getRefreshToken()) && reload());

  return {
    remove,
    showsEndWhenEmpty: userToken !== '',
    list: { ...list, status: userToken ? list.status : tokenStatus, reload },
    counts,
    newestSiteMessage: siteMessage.data?.DataPages?.PageResult?.[0]?.MsgInfo,
    newestActivity: activity.data?.[0]?.Title,
  };
}
