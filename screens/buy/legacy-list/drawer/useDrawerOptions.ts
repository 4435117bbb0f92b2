import { useEffect, useEffectEvent, useState } from 'react';
import { EXCHANGE_ATTRIBUTE, type ShopAttribute, shopAttributesApi } from '#/core/api/goods/shopAttributes';
import { useLatest } from '#/core/hooks/useLatest';
import { call } from '#/core/request/call';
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

  async function getsOption([type]: TypePath, isCurrent: () => boolean) {
    if (!type) return;
    if (type.Property === ALL) return setGuarantees(OF_EVERY_TYPE);
    const inStock = await call(shopAttributesApi.inStockShow, { TypeId: type.Id ?? '' });
    if (inStock.ok && isCurrent())
      setGuarantees(guaranteesFor(type.Property ?? '', Boolean(inStock.data?.IsShow)));
  }

  async function getPropertyList(isCurrent: () => boolean) {
    const listed = await call(
      shopAttributesApi.list,
      { LastId: gameId, GoodsType: goodsTypeId },
      { quiet: true },
    );
    if (listed.ok && isCurrent()) setGroups((listed.data?.ShopAttributeList ?? []).filter(isOffered));
  }

  const reload = useEffectEvent((path: TypePath, _show: boolean) => {
    const isCurrent = latest.begin();
    getsOption(path, isCurrent);
    getPropertyList(isCurrent);
  });
  useEffect(() => reload(typeShowName, show), [typeShowName, show]);

  const offersAutoSend = isAutoSend && typeShowName.length > 0;
  return { guarantees: offersAutoSend ? [...guarantees, AUTO_SEND] : guarantees, groups };
}
