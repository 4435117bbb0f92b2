import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { type ShopAttribute, shopAttributesApi } from '#/core/api/goods/shopAttributes';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { PANEL_RANGES, toEntry } from '#/screens/buy/query/attributes';
import { loadGoodsTypes } from '#/screens/buy/query/lookups';
import { type Filters, goodsTypeIdOf, isAccountList, isGuarantees } from './filters';
import { quickChipsOf } from './quickChips';

async function loadAttributes(
  LastId: string,
  GoodsType: string,
  options: CallOptions,
): Promise<Outcome<ShopAttribute[]>> {
  const listed = await call(shopAttributesApi.list, { LastId, GoodsType }, { ...options, quiet: true });
  if (!listed.ok) return listed;
  // The guarantees are filtered by their codes, never as an attribute.
  return { ok: true, data: (listed.data?.ShopAttributeList ?? []).filter((row) => !isGuarantees(row)) };
}

/** The filters for the selected goods type. If a request gets no answer, the list offers fewer filters. */
export function useTypeOptions(gameId: string, filters: Filters, isOpen: boolean) {
  const { selectGoodType, shopAttributeIdentifyList } = filters;
  const shopGoodsTypeId = goodsTypeIdOf(filters) ?? '';
  const parentId = selectGoodType?.IsSubType ? selectGoodType.Id : '';

  const children = useLoad((options) => loadGoodsTypes(parentId, options), {
    key: parentId,
    enabled: parentId !== '',
  });
  const delivery = useLoad(
    (options) => call(goodsTypesApi.isOpenDeliveryTime, { shopGoodsTypeId }, { ...options, quiet: true }),
    { key: shopGoodsTypeId, enabled: isOpen },
  );
  const attributes = useLoad((options) => loadAttributes(gameId, shopGoodsTypeId, options), {
    key: shopGoodsTypeId,
    enabled: isOpen,
  });
  const { status, data = [], failure } = attributes;

  return {
    typeChildOptions: children.data ?? [],
    attributes,
    /** An account has too many attributes for chips; they go to the sheet. */
    attributeChips: isAccountList(filters)
      ? []
      : data.map((attribute) => toEntry(attribute, shopAttributeIdentifyList, PANEL_RANGES)),
    /**
     * Empty until the attributes have loaded. Their chips come first, and would push the quick chips away under the
     * user's finger.
     */
    quickChips: status === 'loading' && !failure ? [] : quickChipsOf(filters, Boolean(delivery.data)),
    reload() {
      children.reload();
      delivery.reload();
      attributes.reload();
    },
  };
}
