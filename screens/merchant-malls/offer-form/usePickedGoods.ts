import { useState } from 'react';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { useLatest } from '#/core/hooks/useLatest';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** What a new offer is for, as its picker gives it. */
export interface PickedGoods {
  gameId: string;
  goodsTypeId: string;
  /** Or "". */
  childTypeId: string;
  lastId: string;
  /** The game and its route, each name followed by "/". */
  route: string;
  goodsTypeName: string;
}

/** Stands in the malls' forms for a unit that is not known. */
export const USUAL_UNIT = '万金币';

/** The type that the services go by. */
export const typeOf = ({ childTypeId, goodsTypeId }: PickedGoods) => childTypeId || goodsTypeId;

/** The goods of a new offer, and the unit that they are counted in: `firstUnit` until one has been found. */
export function usePickedGoods(firstUnit: string) {
  const latest = useLatest();
  const [goods, setGoods] = useState<PickedGoods>();
  const [found, setUnit] = useState<string>();
  const unit = found ?? firstUnit;
  /** Whether these goods have a unit, once that is known. */
  const [isCounted, setCounted] = useState<boolean>();

  /** Gives the unit that shows from then on, or nothing without an answer. */
  async function loadUnit({ gameId, goodsTypeId }: PickedGoods) {
    const isCurrent = latest.begin();
    const units = await call(goodsTypesApi.units, { GameId: gameId, GameGoodsTypeId: goodsTypeId });
    if (!units.ok || !isCurrent()) return;
    const name = units.data?.[0]?.UnitName;
    setCounted(Boolean(name));
    if (name) setUnit(name);
    else ToastUtil.showText('该游戏没有找到可用的游戏币单位!');
    return name || unit;
  }

  /** Gives the test of whether they are still the chosen ones. */
  function choose(next: PickedGoods) {
    setGoods(next);
    setCounted(undefined);
    return latest.begin();
  }

  return {
    goods,
    choose,
    unit,
    hasUnit: found !== undefined,
    /** Whether the unit is that of these goods, and not still that of former ones. */
    isCounted: isCounted === true,
    loadUnit,
    /** False when the unit had to change under a price that was given in the former one, or is not known. */
    isUnitRight: async () => !goods || isCounted !== undefined || (await loadUnit(goods)) === unit,
  };
}
