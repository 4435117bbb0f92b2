import { useState } from 'react';
import { gameHistoryApi } from '#/core/api/game/gameHistory';
import { GameClass, type GameListRow, gamesApi } from '#/core/api/game/games';
import { promotionCodesApi } from '#/core/api/tg/promotionCodes';
import { recordRecentChoice } from '#/core/catalogue/recentChoices';
import { SHARE_URL } from '#/core/constants/settings';
import { withTimeLimit } from '#/core/dates/spans';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { markFront } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { toastFailure } from '#/core/request/failures';
import { dataOrNull, NO_ANSWER, type Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { forCurrentUser } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { Helper } from '#/core/validation/emptiness';
import { isWholeGoodsNumber } from '#/screens/buy/query/goodsNumber';

const MAX_CHIPS = 10;
const CODE_LIMIT_MS = 2000;

const rowsOf = (rows: GameListRow[] | undefined) => (Array.isArray(rows) ? rows : []);

const promotionPage = (code: string) =>
  `${SHARE_URL.replace(/^https?:/, '')}promotion_registration?tgCode=${encodeURIComponent(code)}`;

const getHotGameData = (options: CallOptions) =>
  call(gamesApi.mobileList, { gameNameInitials: 'hot', gameType: GameClass.All, keyword: '' }, options);

const searchGame = (keyword: string) =>
  call(gamesApi.mobileList, { gameNameInitials: '', gameType: GameClass.All, keyword }, { quiet: true });

async function getGameHistoryQuery(options: CallOptions): Promise<Outcome<GameListRow[]>> {
  const login = await LoginTool.checkLogin(options);
  if (!login.ok) return login;
  if (!login.data) return { ok: true, data: [] };
  return call(gameHistoryApi.list, undefined, { ...options, quiet: true });
}

export function useGameSearch() {
  const hot = useLoad(getHotGameData);
  const history = useLoad(getGameHistoryQuery);
  const [isSearching, setSearching] = useState(false);
  /** Missing until a search has been answered. */
  const [results, setResults] = useState<GameListRow[]>();
  const latest = useLatest();

  /** One box serves three purposes, tried in this order: a promotion code, a goods number, a game's name. */
  async function searchClick(text: string) {
    if (Helper.isEmpty(text)) return ToastUtil.showText('请先输入搜索内容');
    const isCurrent = latest.begin();
    const isStillThere = markFront();
    const isWanted = () => isCurrent() && isStillThere();
    // Wait only briefly for this answer, then search without it: few texts are a promotion code.
    const code = call(promotionCodesApi.isCode, { regCode: text }, { quiet: true });
    const isJumpRecommend = await forCurrentUser(
      withTimeLimit<Outcome<unknown>>(code, CODE_LIMIT_MS, NO_ANSWER),
    );
    if (!isWanted()) return;
    if (dataOrNull(isJumpRecommend)) return CommonURLHandler.openURL(promotionPage(text));
    if (isWholeGoodsNumber(text))
      return NavigationHelper.goGoodsDetail(text, { toList: true, isStillThere: isWanted });

    setSearching(true);
    const found = await searchGame(text);
    if (!isCurrent()) return;
    if (!isJumpRecommend.ok && found.ok && rowsOf(found.data).length === 0) toastFailure(isJumpRecommend);
    if (found.ok) setResults(rowsOf(found.data));
    else if (found.kind === 'refusal') setResults([]);
    // If no answer came, go back to what was shown before the search.
    else if (!results) setSearching(false);
  }

  function onChangeSearchText(text: string) {
    if (!Helper.isEmpty(text)) return;
    latest.cancel();
    setSearching(false);
    setResults(undefined);
  }

  const addModalGame = useSubmitLock(async (isStillThere, { Id: gameId }: GameListRow) => {
    const login = await LoginTool.checkLogin();
    if (!login.ok) return;
    const recorded = login.data ? await call(gameHistoryApi.add, { gameId }, { quiet: true }) : undefined;
    if (recorded && !recorded.ok && recorded.kind === 'transport') return;
    if (isStillThere()) NavigationHelper.pushNextComponent('GoodsListViewNew', '', { gameId });
  });

  function getGameItem(game: GameListRow) {
    recordRecentChoice('Buy', game);
    return addModalGame(game);
  }

  async function getRemoveModel() {
    if ((await call(gameHistoryApi.clear)).ok) history.setData(() => []);
    else await history.reload();
  }

  return {
    history: rowsOf(history.data).slice(0, MAX_CHIPS),
    hot: rowsOf(hot.data).slice(0, MAX_CHIPS),
    isSearching,
    results,
    searchClick,
    onChangeSearchText,
    addModalGame,
    getGameItem,
    getRemoveModel,
  };
}
