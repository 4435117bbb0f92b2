import { useState } from 'react';
import { GameClass, type GameListRow, gamesApi } from '#/core/api/game/games';
import { recordRecentChoice } from '#/core/catalogue/recentChoices';
import { useLatest } from '#/core/hooks/useLatest';
import type { LoadStatus } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { pushTitled } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { Helper } from '#/core/validation/emptiness';

const PAGE_SIZE = 30;

const firstPage = (found: GameListRow[]) => ({
  found,
  // Stored rather than sliced on each render: the list reports its end again for every new array.
  games: found.slice(0, PAGE_SIZE),
  titled: true,
  ended: found.length <= PAGE_SIZE,
});

export function useSellGameSearch() {
  const latest = useLatest();
  const [asked, setAsked] = useState<{ text: string; status: LoadStatus }>();
  /** The games of the last search that succeeded. */
  const [answer, setAnswer] = useState<ReturnType<typeof firstPage>>();

  async function search(text: string) {
    if (Helper.isEmpty(text)) return ToastUtil.showText('请先输入搜索内容');
    const isCurrent = latest.begin();
    setAsked({ text, status: 'loading' });
    const query = { GameType: GameClass.All, Keyword: text };
    const games = await call(gamesApi.searchList, query, { quiet: true });
    if (!isCurrent()) return;
    setAsked({ text, status: games.ok ? 'ready' : 'failed' });
    // After a failure the earlier games stay, but without the heading for results.
    setAnswer((now) =>
      games.ok ? firstPage(games.data ?? []) : now && { ...now, titled: false, ended: false },
    );
  }

  const showMore = () =>
    setAnswer((now) => {
      if (!now || now.ended) return now;
      const { found, games } = now;
      return games.length === found.length
        ? { ...now, ended: true }
        : { ...now, games: found.slice(0, games.length + PAGE_SIZE) };
    });

  const openGame = useSubmitLock(async (isStillThere, game: GameListRow) => {
    await recordRecentChoice('Sell', game);
    if (isStillThere()) pushTitled('PublishGameRoute', '', { gameInfo: game });
  });

  return {
    status: asked?.status,
    results: answer,
    search,
    retry: () => asked && search(asked.text),
    showMore,
    openGame,
  };
}
