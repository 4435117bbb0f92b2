import { sortListOf, withAttribute, withChildType } from '#/screens/buy/goods-list/filters';
import type { GoodsListState } from '#/screens/buy/goods-list/useGoodsList';
import { AttributeFilterModal } from './AttributeFilterModal';
import { CrossServerRouteModal } from './CrossServerRouteModal';
import { FilterNoZHModal } from './FilterNoZHModal';
import { GameRouteModal } from './GameRouteModal';
import { PriceFilterModal } from './PriceFilterModal';
import { attributePanel, type Panel } from './panel';
import { SortModal } from './SortModal';
import { ChildTypeModal, GoodsTypeAllModal } from './typePanels';

/** Every drop-down of the list. At most one is open. */
export function Panels({ state }: { state: GoodsListState }) {
  const { filters, panel, routing, typeOptions, interworkingOptions, apply, closePanel } = state;
  const hasGroups = interworkingOptions.length > 0;
  const controls = (own: Panel, isOffered = true) => ({
    visible: isOffered && panel === own,
    onClose: closePanel,
  });

  return (
    <>
      <GoodsTypeAllModal
        {...controls('goodsTypes')}
        types={state.goodsTypes}
        chosen={filters.selectGoodType}
        onChoose={state.selectedType}
      />
      <GameRouteModal {...controls('route', !hasGroups)} picker={routing.picker} />
      <CrossServerRouteModal
        {...controls('route', hasGroups)}
        selectHtPos={routing.selectHtPos}
        interworkingOptions={interworkingOptions}
        chosenGroup={routing.chosenGroup}
        picker={routing.picker}
        onSelectInterworkingOptions={routing.crossServerSelected}
      />
      <ChildTypeModal
        {...controls('childType')}
        typeChildOptions={typeOptions.typeChildOptions}
        chlidGoodsType={filters.chlidGoodsType}
        onPressChildTypes={(chlidGoodsType) => apply((now) => withChildType(now, chlidGoodsType))}
      />
      <PriceFilterModal
        {...controls('price')}
        price={filters.price}
        priceConfirm={(price) => apply((now) => ({ ...now, price }))}
      />
      <SortModal
        {...controls('sort')}
        sortList={sortListOf(filters.selectGoodType)}
        sortType={filters.sortType}
        onPressItemSort={state.onPressItemSort}
      />
      <FilterNoZHModal
        {...controls('filter')}
        filters={filters}
        filterConfirm={(terms) => apply((now) => ({ ...now, ...terms }))}
      />
      <AttributeFilterModal
        chip={typeOptions.attributeChips.find((chip) => attributePanel(chip) === panel)}
        onClose={closePanel}
        onClickSure={(entry) => apply((now) => withAttribute(now, entry))}
      />
    </>
  );
}
