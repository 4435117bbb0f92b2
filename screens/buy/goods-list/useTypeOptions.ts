import { useRef } from 'react';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { shopAttributesApi } from '#/core/api/goods/shopAttributes';
import { useLoad } from '#/core/hooks/useLoad';
import { useNextChance } from '#/core/navigation/useNextChance';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { PANEL_RANGES, toEntry } from '#/screens/buy/query/attributes';
import { loadGoodsTypes } from '#/screens/buy/query/lookups';
import { type Filters, goodsTypeIdOf, isAccountList, isGuarantees } from './filters';
import { quickChipsOf } from './quickChips';

/** Either answer may fail: the list then merely offers less. */
async function getThridFillterData(gameId: string, goodsTypeId: string) {
  const [delivery, listed] = await Promise.all([
    call(goodsTypesApi.isOpenDeliveryTime, { shopGoodsTypeId: goodsTypeId }, { quiet: true }),
    call(shopAttributesApi.list, { LastId: gameId, GoodsType: goodsTypeId }, { quiet: true }),
  ]);
  // The guarantees are filtered by their codes, never as an attribute.
  const attributes = listed.ok
    ? (listed.data?.ShopAttributeList ?? []).filter((row) => !isGuarantees(row))
    : undefined;
  const isIncomplete = !delivery.ok || !listed.ok;
  return {
    ok: true as const,
    data: { sortsByDelivery: Boolean(dataOrNull(delivery)), attributes, isIncomplete },
  };
}

/** What the selected goods type can be narrowed by. */
export function useTypeOptions(gameId: string, filters: Filters, isOpen: boolean) {
  const { selectGoodType, shopAttributeIdentifyList } = filters;
  const goodsTypeId = goodsTypeIdOf(filters) ?? '';
  const parentId = selectGoodType?.IsSubType ? selectGoodType.Id : '';

  const children = useLoad(() => loadGoodsTypes(parentId), { key: parentId, enabled: parentId !== '' });
  const asked = useRef<ReturnType<typeof getThridFillterData>>(undefined);
  const offered = useLoad(
    () => {
      asked.current = getThridFillterData(gameId, goodsTypeId);
      return asked.current;
    },
    { key: goodsTypeId, enabled: isOpen },
  );
  useNextChance(() => Boolean(offered.data?.isIncomplete), offered.reload);
  const attributes = offered.data?.attributes ?? [];

  return {
    typeChildOptions: children.data ?? [],
    isLoaded: offered.status === 'ready',
    /** The attributes, once they are there. Nothing when they cannot be had. */
    whenLoaded: async () => (await asked.current)?.data.attributes,
    /** An account has too many attributes for chips; they go to the sheet. */
    attributeChips: isAccountList(filters)
      ? []
      : attributes.map((attribute) => toEntry(attribute, shopAttributeIdentifyList, PANEL_RANGES)),
    quickChips: offered.data ? quickChipsOf(filters, offered.data.sortsByDelivery) : [],
    reload() {
      children.reload();
      offered.reload();
    },
  };
}
