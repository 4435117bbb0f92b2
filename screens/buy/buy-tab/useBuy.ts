import { GameClass, gamesApi } from '#/core/api/game/games';
import { useLoad } from '#/core/hooks/useLoad';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { navigateTo } from '#/core/navigation/navigate';
import type { TabProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { readLinkParams } from './linkParams';

export function useBuy({ navigation, route }: TabProps<'Buy'>) {
  const catalogue = useLoad((options) => call(gamesApi.mobileList, { gameType: GameClass.All }, options));
  // Read at each render: the tab is mounted long before a link gives it parameters.
  const { property, returnsHome } = readLinkParams(route.params);

  return {
    games: Array.isArray(catalogue.data) ? catalogue.data : [],
    status: catalogue.status,
    reload: catalogue.reload,
    property,
    leave: () => (returnsHome ? navigateTo('Home') : navigation.goBack()),
    openSearch: () => NavigationHelper.pushNextComponent('BuyGameSearch', ''),
  };
}
