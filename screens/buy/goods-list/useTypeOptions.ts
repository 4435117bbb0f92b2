import { useRef } from 'react';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { shopAttributesApi } from '#/core/api/goods/shopAttributes';
import { useLoad } from '#/core/hooks/useLoad';
import { useNextChance } from '#/core/navigation/useNextChance';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, isUnheard } from '#/core/request/outcome';
import { PANEL_RANGES, toEntry } from '#/screens/buy/query/attributes';
import { loadGoodsTypes } from '#/screens/buy/query/lookups';
import { type Filters, goodsTypeIdOf, isAccountList, isGuarantees } from './filters';
import { quickChipsOf } from './quickChips';

/** Either answer may fail: the list then merely offers less. */
async function getThridFillterData(gameId: string, goodsTypeId: string, asked: CallOptions) {
  const options = { ...asked, quiet: true };
  const [delivery, listed] = await Promise.all([
    call(goodsTypesApi.isOpenDeliveryTime, { shopGoodsTypeId: goodsTypeId }, options),
    call(shopAttributesApi.list, { LastId: gameId, GoodsType: goodsTypeId }, options),
  ]);
  // The guarantees are filtered by their codes, never as an attribute.
  const attributes = listed.ok
    ? (listed.data?.ShopAttributeList ?? []).filter((row) => !isGuarantees(row))
    : undefined;
  const lost = [delivery, listed].filter(({ ok }) => !ok);
  return {
    ok: true as const,
    data: { sortsByDelivery: Boolean(dataOrNull(delivery)), attributes, lost },
  };
}

/** What the selected goods type can be narrowed by. */
export function useTypeOptions(gameId: string, filters: Filters, isOpen: boolean) {
  const { selectGoodType, shopAttributeIdentifyList } = filters;
  const goodsTypeId = goodsTypeIdOf(filters) ?? '';
  const parentId = selectGoodType?.IsSubType ? selectGoodType.Id : '';

  const children = useLoad((options) => loadGoodsTypes(parentId, options), {
    key: parentId,
    enabled: parentId !== '',
  });
  const asked = useRef<ReturnType<typeof getThridFillterData>>(undefined);
  const offered = useLoad(
    (options) => {
      asked.current = getThridFillterData(gameId, goodsTypeId, options);
      return asked.current;
    },
    { key: goodsTypeId, enabled: isOpen },
  );
  const lost = offered.data?.lost ?? [];
  useNextChance(() => lost.length > 0, offered.reload, lost.some(isUnheard));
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
