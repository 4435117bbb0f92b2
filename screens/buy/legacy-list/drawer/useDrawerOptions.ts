import { useEffect, useEffectEvent, useState } from 'react';
import { EXCHANGE_ATTRIBUTE, type ShopAttribute, shopAttributesApi } from '#/core/api/goods/shopAttributes';
import { useLatest } from '#/core/hooks/useLatest';
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { ALL, type TypePath } from '#/screens/buy/legacy-list/goods-type/typePath';
import { AUTO_SEND, guaranteesFor, valuesOf } from './advancedFilter';

export interface DrawerSubject {
  show: boolean;
  gameId: string;
  goodsTypeId: string | null | undefined;
  typeShowName: TypePath;
  isAutoSend: boolean;
}

const OF_EVERY_TYPE = guaranteesFor(undefined, false);

// Leaves out the hand-over, which has its own drop-down, and ranges, which have no values to tick.
const isOffered = (group: ShopAttribute) =>
  group.AttributeTypeName !== EXCHANGE_ATTRIBUTE && valuesOf(group).length > 0;

/** The chosen goods type's guarantees and attributes, loaded ahead and again when the drawer opens or closes. */
export function useDrawerOptions({ show, gameId, goodsTypeId, typeShowName, isAutoSend }: DrawerSubject) {
  const [guarantees, setGuarantees] = useState(OF_EVERY_TYPE);
  const [groups, setGroups] = useState<ShopAttribute[]>([]);
  const latest = useLatest();
  const addExtra = useOptionalLoads();

  async function getsOption([type]: TypePath, isCurrent: () => boolean, options?: CallOptions) {
    if (!type) return true;
    if (type.Property === ALL) {
      setGuarantees(OF_EVERY_TYPE);
      return true;
    }
    const inStock = await call(shopAttributesApi.inStockShow, { TypeId: type.Id ?? '' }, options);
    if (inStock.ok && isCurrent())
      setGuarantees(guaranteesFor(type.Property ?? '', Boolean(inStock.data?.IsShow)));
    return inStock;
  }

  async function getPropertyList(isCurrent: () => boolean, options?: CallOptions) {
    const listed = await call(
      shopAttributesApi.list,
      { LastId: gameId, GoodsType: goodsTypeId },
      { ...options, quiet: true },
    );
    if (listed.ok && isCurrent()) setGroups((listed.data?.ShopAttributeList ?? []).filter(isOffered));
    return listed;
  }

  const reload = useEffectEvent((path: TypePath, _show: boolean) => {
    const isCurrent = latest.begin();
    addExtra((options) => getsOption(path, isCurrent, options), 'guarantees');
    addExtra((options) => getPropertyList(isCurrent, options), 'attributes');
  });
  useEffect(() => reload(typeShowName, show), [typeShowName, show]);

  const offersAutoSend = isAutoSend && typeShowName.length > 0;
  return { guarantees: offersAutoSend ? [...guarantees, AUTO_SEND] : guarantees, groups };
}
