import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { HomeRecommendGame } from '#/core/api/game/recommendations';
import { UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLatest } from '#/core/hooks/useLatest';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { useNextChance } from '#/core/navigation/useNextChance';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { onHomeModuleClick } from '#/core/reports/retentionChecker';
import { LoginTool } from '#/core/session/LoginTool';
import { analysisUrl, type ResolvedHistory } from './history';
import { getHistoryForHome, getQueryGameGoodsList, getRecommendGameList, lookUpHistory } from './queries';
import type { RecommendGoodsItem } from './recommendedRow';

interface Tab extends HomeRecommendGame {
  /** Only the "猜你喜欢" tab has one: the search that it repeats. */
  history?: ResolvedHistory;
}

interface Section {
  tabs: Tab[];
  selected: number;
  /** Missing while the busy indicator stands in their place. */
  rows?: RecommendGoodsItem[];
}

type IsCurrent = () => boolean;

const guessTab = (history: ResolvedHistory): Tab => ({
  GameId: history.LastId,
  GameName: '猜你喜欢',
  GameGoodsTypeId: history.GoodsTypeId,
  history,
});

/**
 * Every load, tab press and logout overtakes whatever was still on its way. What failed last is asked for again.
 */
export function useRecommendedGoods() {
  const [section, setSection] = useState<Section>({ tabs: [], selected: 0 });
  const [hasLoggedOut, setLoggedOut] = useState(false);
  const isFocused = useScreenFocused();
  const latest = useLatest();
  const retry = useRef<() => unknown>(undefined);

  function begin() {
    retry.current = undefined;
    return latest.begin();
  }

  /** After a failure the rows stay; if the indicator was showing, it gives way to the empty view. */
  const showRows = (rows: RecommendGoodsItem[] | null) =>
    setSection((now) => ({ ...now, rows: rows ?? now.rows ?? [] }));

  async function loadTab(tab: Tab, isCurrent: IsCurrent) {
    const rows = await getQueryGameGoodsList({ LastId: tab.GameId, GoodsType: tab.GameGoodsTypeId });
    if (!isCurrent()) return;
    showRows(rows);
    if (!rows) retry.current = () => loadTab(tab, begin());
  }

  async function getRecommendData(isCurrent: IsCurrent) {
    const tabs = await getRecommendGameList();
    if (!isCurrent()) return;
    if (!tabs) {
      // What is being read stays.
      retry.current = getBottomTabBars;
      return;
    }
    setSection((now) => ({ ...now, tabs, selected: 0 }));
    if (tabs[0]) await loadTab(tabs[0], isCurrent);
  }

  async function loginLikeData(isCurrent: IsCurrent) {
    await LoginTool.asyncGetChildToken('goods');
    const searched = isCurrent() ? await getHistoryForHome() : null;
    if (!isCurrent()) return;
    if (!searched) return getRecommendData(isCurrent);

    const history = await lookUpHistory(searched);
    const rows = history && isCurrent() ? await getQueryGameGoodsList(history.searchParams, history) : null;
    if (!isCurrent()) return;
    // Whatever has become of the last search, there are goods for everyone.
    if (!history || !rows?.length) return getRecommendData(isCurrent);

    const games = await getRecommendGameList();
    if (!isCurrent()) return;
    setSection({ tabs: [guessTab(history), ...(games ?? [])], selected: 0, rows });
    if (!games) retry.current = getBottomTabBars;
  }

  async function getBottomTabBars() {
    const isCurrent = begin();
    const isLoggedIn = await LoginTool.checkLogin();
    if (isCurrent()) await (isLoggedIn ? loginLikeData(isCurrent) : getRecommendData(isCurrent));
  }
  const onMount = useEffectEvent(getBottomTabBars);
  useEffect(() => void onMount(), []);
  useNextChance(
    (after) => after === 'return' && retry.current !== undefined,
    () => retry.current?.(),
  );

  useAppEvent(UserLoginSuccessNoti, () => {
    setLoggedOut(false);
    return loginLikeData(begin());
  });
  useAppEvent(UserLoginOutSuccessNoti, () => {
    retry.current = undefined;
    latest.cancel();
    setLoggedOut(true);
  });

  const forgetUser = useEffectEvent(() => {
    setLoggedOut(false);
    setSection((now) => ({ ...now, tabs: [], selected: 0 }));
    void getRecommendData(begin());
  });
  useEffect(() => {
    if (hasLoggedOut && isFocused) forgetUser();
  }, [hasLoggedOut, isFocused]);

  function selectTab(selected: number) {
    const tab = section.tabs[selected];
    if (!tab) return;
    setSection({ tabs: section.tabs, selected });
    void loadTab(tab, begin());
  }

  function viewMoreGoods() {
    const tab = section.tabs[section.selected];
    if (!tab) return;
    const params = tab.history
      ? analysisUrl(tab.history)
      : { gameId: tab.GameId, shopType: `${tab.GameGoodsTypeIdentify}-0` };
    NavigationHelper.pushNextComponent('GoodsListViewNew', '', params);
    onHomeModuleClick();
  }

  return { ...section, selectTab, viewMoreGoods };
}
