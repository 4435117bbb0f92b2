import { useEffect, useEffectEvent, useState } from 'react';
import type { HomeRecommendGame } from '#/core/api/game/recommendations';
import { UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLatest } from '#/core/hooks/useLatest';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { type Extra, useExtras } from '#/core/navigation/useExtras';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { onHomeModuleClick } from '#/core/reports/retentionChecker';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull } from '#/core/request/outcome';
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

/** Every load, tab press and logout overtakes whatever was still on its way. What failed last is asked for again. */
export function useRecommendedGoods() {
  const [section, setSection] = useState<Section>({ tabs: [], selected: 0 });
  const [hasLoggedOut, setLoggedOut] = useState(false);
  const isFocused = useScreenFocused();
  const latest = useLatest();
  const add = useExtras();

  const run = (load: (isCurrent: IsCurrent, options?: CallOptions) => ReturnType<Extra>) =>
    add((options) => load(latest.begin(), options), 'goods');

  /** After a failure the rows stay; if the indicator was showing, it gives way to the empty view. */
  async function loadTab(tab: Tab, isCurrent: IsCurrent, options?: CallOptions) {
    const search = { LastId: tab.GameId, GoodsType: tab.GameGoodsTypeId };
    const found = await getQueryGameGoodsList(search, options);
    if (isCurrent()) setSection((now) => ({ ...now, rows: dataOrNull(found) ?? now.rows ?? [] }));
    return found;
  }

  async function getRecommendData(isCurrent: IsCurrent, options?: CallOptions) {
    const games = await getRecommendGameList(options);
    // What is being read stays.
    if (!games.ok || !isCurrent()) return games;
    const tabs = games.data;
    setSection((now) => ({ ...now, tabs, selected: 0 }));
    return tabs[0] ? loadTab(tabs[0], isCurrent, options) : games;
  }

  async function loginLikeData(isCurrent: IsCurrent, options?: CallOptions) {
    await LoginTool.asyncGetChildToken('goods');
    const searched = isCurrent() ? await getHistoryForHome(options) : null;
    const history = searched && isCurrent() ? await lookUpHistory(searched, options) : null;
    const found =
      history && isCurrent() ? await getQueryGameGoodsList(history.searchParams, options, history) : null;
    if (!isCurrent()) return true;
    const rows = found && dataOrNull(found);
    // Whatever has become of the last search, there are goods for everyone.
    if (!history || !rows?.length) return getRecommendData(isCurrent, options);

    const games = await getRecommendGameList(options);
    if (isCurrent())
      setSection({ tabs: [guessTab(history), ...(dataOrNull(games) ?? [])], selected: 0, rows });
    return games;
  }

  async function getBottomTabBars(isCurrent: IsCurrent, options?: CallOptions) {
    const isLoggedIn = await LoginTool.checkLogin(options);
    if (!isCurrent()) return true;
    return isLoggedIn ? loginLikeData(isCurrent, options) : getRecommendData(isCurrent, options);
  }
  const onMount = useEffectEvent(() => run(getBottomTabBars));
  useEffect(() => void onMount(), []);

  useAppEvent(UserLoginSuccessNoti, () => {
    setLoggedOut(false);
    return run(loginLikeData);
  });
  useAppEvent(UserLoginOutSuccessNoti, () => {
    latest.cancel();
    setLoggedOut(true);
  });

  const forgetUser = useEffectEvent(() => {
    setLoggedOut(false);
    setSection((now) => ({ ...now, tabs: [], selected: 0 }));
    void run(getRecommendData);
  });
  useEffect(() => {
    if (hasLoggedOut && isFocused) forgetUser();
  }, [hasLoggedOut, isFocused]);

  function selectTab(selected: number) {
    const tab = section.tabs[selected];
    if (!tab) return;
    setSection({ tabs: section.tabs, selected });
    void run((isCurrent, options) => loadTab(tab, isCurrent, options));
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
