import { useState } from 'react';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { useLatest } from '#/core/hooks/useLatest';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** What a new offer is for, as its picker returns it. */
export interface PickedGoods {
  gameId: string;
  goodsTypeId: string;
  /** "" if there is none. */
  childTypeId: string;
  lastId: string;
  /** The game and its route, each name followed by "/". */
  route: string;
  goodsTypeName: string;
}

/** Shown in the malls' forms while the unit is not known. */
export const USUAL_UNIT = '万金币';

/** The goods type to send: the child type, if there is one. */
export const typeOf = ({ childTypeId, goodsTypeId }: PickedGoods) => childTypeId || goodsTypeId;

/** The goods of a new offer, and the unit that counts them. The unit is `firstUnit` until the service names another. */
export function usePickedGoods(firstUnit: string) {
  const latest = useLatest();
  const [goods, setGoods] = useState<PickedGoods>();
  const [found, setUnit] = useState<string>();
  const unit = found ?? firstUnit;
  /** Whether these goods have a unit. `undefined` until that is known. */
  const [isCounted, setCounted] = useState<boolean>();

  /** Loads the unit. Returns the one that shows from then on, or `undefined` if the request failed. */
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

  /** Returns a function that tells whether these are still the chosen goods. */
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
    /** Whether the unit belongs to these goods, not to ones that were chosen before. */
    isCounted: isCounted === true,
    loadUnit,
    /** False if the unit is unknown or has just changed. The merchant entered the price for the former unit. */
    isUnitRight: async () => !goods || isCounted !== undefined || (await loadUnit(goods)) === unit,
  };
}
