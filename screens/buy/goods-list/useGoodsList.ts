import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { gamesApi } from '#/core/api/game/games';
import type { GameGoodsType } from '#/core/api/game/goodsTypes';
import type { GoodsSortType } from '#/core/api/goods/goodsQuery';
import type { ShopAttribute } from '#/core/api/goods/shopAttributes';
import { useCurrentState } from '#/core/hooks/useCurrentState';
import { useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useTimeout } from '#/core/hooks/useTimeout';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { navigateTo } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import {
  type Filters,
  filtersFor,
  goodsTypeIdOf,
  isAccountList,
  sheetEntriesOf,
  withSheetAnswer,
} from './filters';
import type { Criteria } from './goodsQuery';
import { isRenewal, type ListParams, loadOpening, type Opening } from './opening';
import type { Panel } from './panels/panel';
import { type AppliedRoute, appliedRouteOf } from './route/appliedRoute';
import { useGameRoute } from './route/useGameRoute';
import { useInterworkingGroups } from './route/useInterworkingGroups';
import { useGoodsPages } from './useGoodsPages';
import { useTypeOptions } from './useTypeOptions';

const ASK_FOR_ROUTE_MS = 800;
/** Leaves time to see the new choice marked before the sort panel closes. */
const SORT_DELAY_MS = 500;

const openRenewal = () => NavigationHelper.pushNextComponent('FirstChargeVerification', '');

export type GoodsListState = ReturnType<typeof useGoodsList>;

/** The goods list of one game: what it is filtered by, which panel is open, and the goods. */
export function useGoodsList(params: ListParams) {
  const gameId = String(params.gameId ?? '');
  const criteria = useCurrentState<Criteria>({
    filters: filtersFor(undefined),
    route: appliedRouteOf(gameId),
    keyword: params.seacherTitle,
  });
  const { filters, route } = criteria.shown;
  const setFilters = (update: (filters: Filters) => Filters) =>
    criteria.change((now) => ({ ...now, filters: update(now.filters) }));
  const setRoute = (chosen: AppliedRoute) => criteria.change((now) => ({ ...now, route: chosen }));
  const [panel, setPanel] = useState<Panel>();
  const routePrompt = useTimeout();
  const sortDelay = useTimeout();

  const game = useLoad((options) => call(gamesApi.model, { id: gameId }, { ...options, quiet: true }));
  const opening = useLoad((options, isCurrent) => loadOpening(gameId, params, isCurrent, options));
  const gameName = game.data?.Name;
  // The first query waits for the game's name, which decides how joined servers are shown. If the name failed to load,
  // a retry must not hide the list: it would open anew, without its filters.
  const opened = game.status === 'loading' && !game.failure ? undefined : opening.data;

  const pages = useGoodsPages(criteria, gameName);
  const typeOptions = useTypeOptions(gameId, filters, pages.list.hasStarted);
  const interworkingOptions = useInterworkingGroups(gameId, gameName, filters.selectGoodType?.Id);
  const routing = useGameRoute({
    gameId,
    gameName,
    levels: opened?.levels ?? [],
    setRoute,
    onChosen() {
      setPanel((open) => (open === 'route' ? undefined : open));
      pages.fristPageData();
    },
  });

  /** Every confirmed choice closes its panel and starts again at the first page. */
  const apply = useStableCallback((change: (filters: Filters) => Filters) => {
    setFilters(change);
    setPanel(undefined);
    pages.fristPageData();
  });

  const openDropdown = useStableCallback((wanted: Panel) => {
    if (!opened) return;
    routePrompt.cancel();
    if (wanted === 'route') routing.openRouteName(route.gameServeSelectedRoute);
    if (wanted !== 'filter' || !isAccountList(filters)) return setPanel(wanted);
    void openSheet(goodsTypeIdOf(filters));
  });

  const showSheet = useStableCallback((goodsTypeId: string | undefined, loaded?: ShopAttribute[]) => {
    if (goodsTypeId !== goodsTypeIdOf(filters)) return;
    const attributes = loaded ?? typeOptions.attributes.data;
    navigateTo('ShopAttributeSelectView', {
      proList: sheetEntriesOf(attributes ?? [], filters),
      filterConfirm: (list) => apply((now) => withSheetAnswer(now, list, !attributes)),
    });
  });

  /** Loads the attributes first if they are missing, since they make up most of the sheet. */
  const openSheet = useSubmitLock(async (isStillThere, goodsTypeId: string | undefined) => {
    const { data, reload } = typeOptions.attributes;
    if (data) return showSheet(goodsTypeId, data);
    const hideLoading = ToastUtil.showLoadingWithText('');
    const answer = await reload();
    hideLoading();
    if (isStillThere()) showSheet(goodsTypeId, answer?.ok ? answer.data : undefined);
  });

  function closePanel() {
    routing.picker.stop();
    setPanel(undefined);
  }

  const selectedType = useStableCallback(async (type: GameGoodsType) => {
    setPanel(undefined);
    if (isRenewal(type)) return openRenewal();
    if (type.Id === filters.selectGoodType?.Id) typeOptions.reload();
    setFilters(() => filtersFor(type));
    if (await routing.restore()) pages.fristPageData();
  });

  function onPressItemSort(sortType: GoodsSortType) {
    setFilters((now) => ({ ...now, sortType }));
    sortDelay.start(() => {
      setPanel((open) => (open === 'sort' ? undefined : open));
      pages.fristPageData();
    }, SORT_DELAY_MS);
  }

  const searchClick = useStableCallback(() => opened && pages.search());

  const enter = useEffectEvent((start: Opening) => {
    setFilters(() => start.filters);
    routing.preset(start.route, Boolean(params.gameRoute));
    pages.search();
    if (start.leadsToRenewal) openRenewal();
    if (start.asksForRoute) routePrompt.start(() => openDropdown('route'), ASK_FOR_ROUTE_MS);
  });
  useLayoutEffect(() => {
    if (opened) enter(opened);
  }, [opened]);

  function reopen() {
    game.reload();
    opening.reload();
  }

  return {
    gameId,
    gameInfo: game.data ?? undefined,
    goodsTypes: opened?.goodsTypes ?? [],
    status: opening.status === 'ready' && !opened ? 'loading' : opening.status,
    reopen,
    filters,
    route,
    routing,
    interworkingOptions,
    typeOptions,
    pages,
    panel,
    openDropdown,
    closePanel,
    apply,
    selectedType,
    onPressItemSort,
    searchClick,
  };
}
