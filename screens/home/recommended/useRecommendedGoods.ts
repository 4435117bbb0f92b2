import { useState } from 'react';
import { UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { onHomeModuleClick } from '#/core/reports/retentionChecker';
import { analysisUrl } from './history';
import { getQueryGameGoodsList, getRecommendGameList, loginLikeData, type Tab } from './queries';

/** The tabs of the recommended goods, and the goods of the selected one. */
export function useRecommendedGoods() {
  /** The tab that the user has chosen. Missing while the first one is selected, whichever that is. */
  const [chosen, choose] = useState<Tab>();
  const [logouts, setLogouts] = useState(0);

  const games = useLoad(getRecommendGameList);
  const guess = useLoad(loginLikeData, { key: logouts });
  // "猜你喜欢" comes first, so the games wait for it.
  const isWaiting = guess.status === 'loading' && !chosen;
  const tabs: Tab[] = isWaiting ? [] : [...(guess.data ?? []), ...(games.data ?? [])];
  const selected = chosen ? Math.max(0, tabs.indexOf(chosen)) : 0;
  const tab = tabs[selected];
  // If "猜你喜欢" loads only at a retry, the user stays on the tab that they are reading.
  if (guess.failure && !chosen && tab && !tab.firstRows) choose(tab);

  const firstRows = tab === chosen ? undefined : tab?.firstRows;
  const search = { LastId: tab?.GameId ?? '', GoodsType: tab?.GameGoodsTypeId };
  const goods = useLoad((options) => getQueryGameGoodsList(search, options), {
    key: search,
    enabled: tab !== undefined && !firstRows,
  });

  useAppEvent(UserLoginSuccessNoti, async () => {
    const found = await guess.reload();
    // Select the first tab, unless the user has pressed one meanwhile.
    if (found?.ok) choose((now) => (now === chosen ? undefined : now));
  });
  useAppEvent(UserLoginOutSuccessNoti, () => {
    choose(undefined);
    setLogouts(logouts + 1);
  });

  function selectTab(index: number) {
    choose(tabs[index]);
    if (index === selected) void goods.refresh();
  }

  function viewMoreGoods() {
    if (!tab) return;
    const params = tab.history
      ? analysisUrl(tab.history)
      : { gameId: tab.GameId, shopType: `${tab.GameGoodsTypeIdentify}-0` };
    NavigationHelper.pushNextComponent('GoodsListViewNew', '', params);
    onHomeModuleClick();
  }

  /** `undefined` while the goods load and the busy indicator shows. */
  const rows = firstRows ?? goods.data ?? (goods.status === 'failed' ? [] : undefined);
  return { tabs, selected, rows, selectTab, viewMoreGoods };
}
