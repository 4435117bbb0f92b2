import { useEffect, useEffectEvent, useState } from 'react';
import type { NamedAttributeValue } from '#/core/api/goods/shopAttributes';
import { useCurrentState } from '#/core/hooks/useCurrentState';
import { useLatest } from '#/core/hooks/useLatest';
import { useTimeout } from '#/core/hooks/useTimeout';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { type Filters, ownSortOf, withPlaceOf, withType } from './filters';
import type { TypeChoice } from './goods-type/typePath';
import {
  firstFilters,
  hasPresets,
  type ListParams,
  linkedServer,
  NO_TYPE,
  shopTypeGoodList,
} from './presets';
import {
  queryLocalStorage,
  removeLocalStorage,
  type ServerChoice,
  setLocalStorage,
} from './server/serverChoice';
import { useServerPicker } from './server/useServerPicker';
import { useExchangeOptions } from './useExchangeOptions';
import { useGoodsRows } from './useGoodsRows';

const PRELOAD_DELAY_MS = 200;

export type Panel = 'goodsType' | 'server' | 'exchange' | 'sort' | 'drawer' | 'menu';

export type LegacyListState = ReturnType<typeof useLegacyList>;

/** The legacy list of one game: what it is filtered by, which panel is open, and the goods. */
export function useLegacyList(params: ListParams) {
  const gameId = String(params.gameId ?? '');
  const {
    shown: filters,
    current: currentFilters,
    change: setFilters,
  } = useCurrentState(firstFilters(gameId, params));
  // A buyer who comes without presets is led to a goods type first, and to a server next.
  const [panel, setPanel] = useState<Panel | undefined>(hasPresets(params) ? undefined : 'goodsType');
  const [needClose, setNeedClose] = useState(false);
  const goods = useGoodsRows(filters, (found) => setFilters((now) => withPlaceOf(now, found)));
  const ask = () => goods.list.refresh(currentFilters());
  const { getExchange, ...exchange } = useExchangeOptions();
  // If the buyer chooses a type or server, the lookup of a linked or saved one is cancelled.
  const latestType = useLatest();
  const latestServer = useLatest();
  const preload = useTimeout();

  const change = (part: Partial<Filters>) => setFilters((now) => ({ ...now, ...part }));
  const closePanel = () => setPanel(undefined);

  /** Every confirmed choice closes its panel and starts again at the first page. */
  function apply(part: Partial<Filters>) {
    change(part);
    closePanel();
    ask();
  }

  function gameServerRouteConfirm(server: ServerChoice) {
    latestServer.cancel();
    change({ server });
    // The picker also confirms while hidden, when another panel may be open.
    setPanel((open) => (open === 'server' ? undefined : open));
    if (server.gameServeSelectedRoute.length > 0) setLocalStorage(gameId, params.name, server);
    else removeLocalStorage(gameId);
    ask();
  }

  const picker = useServerPicker({
    gameId,
    show: panel === 'server',
    needClose,
    confimSelectedRoute: filters.server.gameServeSelectedRoute,
    gameServerRouteConfirm,
  });
  const preloadPicker = () => preload.start(picker.initGameSelect, PRELOAD_DELAY_MS);

  function openPanel(wanted: Panel) {
    if (wanted === 'exchange' && !exchange.identify) return ToastUtil.showText('请先选择商品类型');
    setNeedClose(false);
    setPanel(wanted);
  }

  /** Applies the saved server. False if the buyer has chosen one meanwhile. */
  async function restoreServer() {
    const isCurrent = latestServer.begin();
    const server = await queryLocalStorage(gameId);
    if (!isCurrent()) return false;
    if (server) change({ server });
    else preloadPicker();
    return true;
  }

  async function selectedType(type: TypeChoice, _index: number, isReset: boolean) {
    const [parent, child] = type.typeShowName;
    latestType.cancel();
    setFilters((now) => withType(now, type, params.name));
    getExchange(parent?.Id, child?.Id);
    if (!isReset) closePanel();
    if (!type.goodsTypeId) return ask();
    if (!(await restoreServer())) return;
    setNeedClose(true);
    setPanel('server');
    ask();
  }

  function closeTypes() {
    closePanel();
    ask();
  }

  function selectExchange({ ValueIdentity: value, ValueName: label }: NamedAttributeValue) {
    apply({ exchange: value ? { identify: exchange.identify, value, label } : undefined });
  }

  function presetType(type: TypeChoice) {
    setFilters((now) => ({
      ...now,
      type,
      sortType: now.sortType ?? ownSortOf(params.name, type.typeShowName),
    }));
    if (!type.goodsTypeId) return;
    getExchange(type.goodsTypeId, type.goodsTypeId);
    setPanel((open) => open ?? 'goodsType');
  }

  /**
   * Applies a link's presets. If a lookup fails, a toast says so. The list then loads only after a pull or a choice.
   */
  async function applyPresets({ shopType, gameRoute }: ListParams) {
    const isTypeCurrent = latestType.begin();
    const isServerCurrent = latestServer.begin();
    const type = shopType && Number(shopType) !== 0 ? await shopTypeGoodList(gameId, shopType) : NO_TYPE;
    if (!type) return;
    if (isTypeCurrent()) presetType(type);
    if (!gameRoute) {
      preloadPicker();
      return ask();
    }
    const server = await linkedServer(gameId, params, isServerCurrent);
    if (!server) return;
    if (isServerCurrent()) change({ server });
    ask();
  }

  const isExistUrl = useEffectEvent(async () => {
    if (hasPresets(params)) await applyPresets(params);
    else if (await restoreServer()) ask();
  });
  useEffect(() => void isExistUrl(), []);

  return {
    gameId,
    filters,
    goods: { ...goods, list: { ...goods.list, refresh: ask } },
    exchange,
    picker,
    panel,
    openPanel,
    closePanel,
    apply,
    selectedType,
    closeTypes,
    selectExchange,
  };
}
