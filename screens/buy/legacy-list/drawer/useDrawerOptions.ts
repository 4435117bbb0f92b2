import { useEffect, useEffectEvent, useState } from 'react';
import { EXCHANGE_ATTRIBUTE, type ShopAttribute, shopAttributesApi } from '#/core/api/goods/shopAttributes';
import { useLatest } from '#/core/hooks/useLatest';
import { useExtras } from '#/core/navigation/useExtras';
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

// The way of handing over has a drop-down of its own, and a range has no values to mark.
const isOffered = (group: ShopAttribute) =>
  group.AttributeTypeName !== EXCHANGE_ATTRIBUTE && valuesOf(group).length > 0;

/** The guarantees and attributes of the chosen goods type, loaded ahead and again whenever the drawer moves. */
export function useDrawerOptions({ show, gameId, goodsTypeId, typeShowName, isAutoSend }: DrawerSubject) {
  const [guarantees, setGuarantees] = useState(OF_EVERY_TYPE);
  const [groups, setGroups] = useState<ShopAttribute[]>([]);
  const latest = useLatest();
  const addExtra = useExtras();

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
