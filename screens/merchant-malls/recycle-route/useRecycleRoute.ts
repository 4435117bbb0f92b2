import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { type GameRouteOption, searchRoute } from '#/components/form/route/routeRules';
import { useRoute } from '#/components/form/route/useRoute';
import { GameClass, gamesApi, PropertyType } from '#/core/api/game/games';
import { LevelType } from '#/core/api/game/routes';
import { OrderDealType } from '#/core/api/order/codes';
import { SHARE_URL } from '#/core/constants/settings';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { markFront } from '#/core/navigation/navigate';
import { onFirstTap } from '#/core/platform/gestures/doubleTap';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { buildAddress } from '#/core/request/address';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { findAccountType } from './accountType';

/** An option of any level: a game, or a place on its route. */
export type RecycleOption = GameRouteOption & { Icon?: string };

const GAME_THROTTLE_MS = 1500;
const SERVER_THROTTLE_MS = 1000;
const LEVEL_THROTTLE_MS = 500;

const GAME_LEVEL = { RouteName: '游戏名称' };

const SOLD_ACCOUNTS = {
  gameType: GameClass.All,
  dealType: OrderDealType.SellerDelivery,
  propertyType: PropertyType.Accounts,
};

async function loadGames(options: CallOptions): Promise<Outcome<RecycleOption[]>> {
  const answer = await call(gamesApi.sellList, SOLD_ACCOUNTS, options);
  if (!answer.ok) return answer;
  const games = answer.data ?? [];
  return { ok: true, data: games.map((game) => ({ ...game, CurrentLevelType: LevelType.Game })) };
}

interface ChosenGame {
  game: RecycleOption;
  /** The goods type of the game's accounts. It is looked up while the seller chooses a server. */
  accountType: ReturnType<typeof findAccountType>;
}

/** Chooses a game and then its server, and opens the form that offers the account in this chat. */
export function useRecycleRoute(groupId: string | undefined) {
  const navigation = useNavigation();
  const games = useLoad(loadGames);
  const [chosen, setChosen] = useState<ChosenGame>();
  const [isAtGames, setAtGames] = useState(true);
  const [gameSearch, setGameSearch] = useState('');
  const servers = useRoute({
    gameId: chosen?.game.Id ?? '',
    enabled: chosen !== undefined,
    keepsLaterChoices: true,
  });
  const { mayPublish } = usePublishGate();
  // Each press cancels what an earlier one still waits for.
  const latest = useLatest();

  const handOver = useStableCallback(async (gameOtherId: string | undefined) => {
    if (!chosen || !navigation.isFocused()) return;
    const isNewest = latest.begin();
    const isStillThere = markFront();
    const isWanted = () => isNewest() && isStillThere();
    if (!(await mayPublish(isWanted))) return;

    const early = await chosen.accountType;
    const type = early.ok || !isWanted() ? early : await findAccountType(chosen.game.Id);
    if (!type.ok || !isWanted()) return;
    const query = {
      shopTypeId: type.data,
      gameOtherId: gameOtherId ?? chosen.game.Id,
      DealType: OrderDealType.SellerDelivery,
      recycle: true,
      groupid: groupId,
    };
    await CommonURLHandler.openURL(SHARE_URL + buildAddress('publish_equipment_form', query));
  });

  const hasNoServers =
    chosen !== undefined && !isAtGames && servers.status === 'ready' && servers.levels.length === 0;
  useEffect(() => {
    if (hasNoServers) void handOver(undefined);
  }, [hasNoServers, handOver]);

  const isChoosingGame = isAtGames || hasNoServers;
  const levels = [GAME_LEVEL, ...servers.levels];
  const position = isChoosingGame ? 0 : servers.position + 1;
  const { options, status, search, setSearch, retry } = isChoosingGame
    ? {
        options: searchRoute(games.data ?? [], gameSearch),
        status: games.status,
        search: gameSearch,
        setSearch: setGameSearch,
        retry: games.reload,
      }
    : servers;

  const chooseGame = useThrottledPress(
    (game: RecycleOption) => {
      latest.cancel();
      dismissKeyboard();
      setGameSearch('');
      setAtGames(false);
      setChosen({ game, accountType: findAccountType(game.Id) });
      servers.reset();
    },
    GAME_THROTTLE_MS,
    ({ Id }) => Id,
  );

  const chooseServer = useThrottledPress(
    (server: RecycleOption) => {
      latest.cancel();
      const completesRoute = servers.choose(server) !== undefined;
      if (completesRoute) void handOver(server.Id);
    },
    SERVER_THROTTLE_MS,
    ({ Id }) => Id,
  );

  const openLevel = useThrottledPress(
    (index: number) => {
      latest.cancel();
      setGameSearch('');
      setAtGames(index === 0);
      if (index === 0) games.reload();
      else servers.openLevel(index - 1);
    },
    LEVEL_THROTTLE_MS,
    (index) => index,
  );

  return {
    /** What `RoutePanes` draws. */
    panes: {
      levels,
      position,
      choices: [chosen?.game, ...servers.choices],
      routeName: levels[position]?.RouteName,
      options,
      status,
      search,
      setSearch,
      retry,
    },
    isChoosingGame,
    choose: onFirstTap(isChoosingGame ? chooseGame : chooseServer),
    openLevel,
  };
}
