/*
 * Mounts every panel of the list and shows the one whose name equals `panel`. Since a single field
 * holds that name, two panels cannot be open together. Sort order and drawer filter go straight to
 * `apply`, while goods type, server and exchange pass through handlers of their own in the state.
 */
import { CommonMenus } from '#/components/header/CommonMenus';
import { GoodListFilterModal } from './drawer/GoodListFilterModal';
import { sortNameOf } from './filters';
import { GoodListSortModal } from './GoodListSortModal';
import { GoodsExchangeModal } from './GoodsExchangeModal';
import { GoodsTypeModal } from './goods-type/GoodsTypeModal';
import { ALL, NO_TYPE_LABEL } from './goods-type/typePath';
import { GameServerRouteModal } from './server/GameServerRouteModal';
import type { LegacyListState } from './useLegacyList';

/** Everything that opens over the legacy list. One shows at a time. */
export function Panels({ state }: { state: LegacyListState }) {
  const { gameId, filters, panel, closePanel, apply } = state;
  // Without a choice, `goodsType` holds the bar's label `NO_TYPE_LABEL`, which is a title and not
  // an option. The type panel therefore gets `ALL` in its place.
  const { goodsType, goodsTypeId, typeShowName } = filters.type;

  // The first row alone decides `isAutoSend` for the drawer, and an empty list gives false. An
  // exchange that was not chosen is passed as `ALL`.
  return (
    <>
      <GoodsTypeModal
        show={panel === 'goodsType'}
        gameId={gameId}
        goodsType={goodsType === NO_TYPE_LABEL ? ALL : goodsType}
        typeShowName={typeShowName}
        selectedType={state.selectedType}
        closeModal={state.closeTypes}
      />
      <GameServerRouteModal show={panel === 'server'} picker={state.picker} closeModal={closePanel} />
      <GoodsExchangeModal
        show={panel === 'exchange'}
        typeName={filters.exchange?.label ?? ALL}
        typeShowName={state.exchange.options}
        selectedType={state.selectExchange}
        closeModal={closePanel}
      />
      <GoodListSortModal
        show={panel === 'sort'}
        typeShowName={typeShowName}
        sortName={sortNameOf(filters)}
        selecteSortItem={(sortType) => apply({ sortType })}
        closeModal={closePanel}
      />
      <GoodListFilterModal
        show={panel === 'drawer'}
        gameId={gameId}
        goodsTypeId={goodsTypeId}
        typeShowName={typeShowName}
        isAutoSend={Boolean(state.goods.list.rows[0]?.IsAutoSendOpen)}
        filter={filters.advanced}
        fliterConfirmReset={(advanced) => apply({ advanced })}
        closeModal={closePanel}
      />
      <CommonMenus visible={panel === 'menu'} isCustomTop customTop={48} closeClick={closePanel} />
    </>
  );
}
