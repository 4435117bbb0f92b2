import { useEffect, useEffectEvent, useState } from 'react';
import { type GameGoodsType, type GoodsTypeList, goodsTypesApi } from '#/core/api/game/goodsTypes';
import { LevelType } from '#/core/api/game/routes';
import { useLatest } from '#/core/hooks/useLatest';
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { isRenewal } from '#/screens/buy/goods-list/opening';
import {
  ALL,
  ALL_TYPES_PATH,
  choiceOf,
  hasChildren,
  rowsOf,
  type TypeChoice,
  type TypePath,
  withRow,
} from './typePath';

export interface TypeGridOptions {
  gameId: string;
  /** The name of the type that the list is filtered by. */
  goodsType: string;
  typeShowName: TypePath;
  /** `index` is the row that was highlighted before this choice. If `isReset` is true, keep the drop-down open. */
  selectedType: (choice: TypeChoice, index: number, isReset: boolean) => void;
  onRenewal: () => void;
}

interface Grid {
  rows: GameGoodsType[];
  highlighted: number;
  /** The path to these rows. Stored with them, so that a child type never gets another type's parent. */
  path: TypePath;
}

const NO_ROWS: Grid = { rows: [], highlighted: 0, path: [] };

/** The state of the goods-type drop-down while it is open. `grid` is missing until the first answer. */
export function useTypeGrid({ gameId, goodsType, typeShowName, selectedType, onRenewal }: TypeGridOptions) {
  const [grid, setGrid] = useState<Grid>();
  const latest = useLatest();
  const addExtra = useOptionalLoads();

  function getShopType(parentId: string, path: TypePath, currentName: string) {
    const isCurrent = latest.begin();
    return addExtra(async (options) => {
      const answer = await call(goodsTypesApi.list, { parentId }, { ...options, quiet: true });
      if (isCurrent()) showTypes(dataOrNull(answer), path, currentName);
      return answer;
    }, 'types');
  }

  function showTypes(list: GoodsTypeList | null, path: TypePath, currentName: string) {
    if (!list?.GameGoodsType?.length) return setGrid((shown) => shown ?? NO_ROWS);
    const rows = rowsOf(list, path);
    setGrid({
      rows,
      path,
      highlighted: Math.max(
        0,
        rows.findLastIndex(({ Name }) => Name === currentName),
      ),
    });
  }

  const filterShowGoodType = useEffectEvent(() => {
    const [type, child] = typeShowName;
    getShopType((child?.Name && type?.ParentId) || gameId, typeShowName, goodsType);
  });
  useEffect(() => filterShowGoodType(), []);

  function pressRow(row: GameGoodsType, index: number) {
    if (!grid) return;
    if (isRenewal(row)) return onRenewal();
    const path = withRow(grid.path, row);
    latest.cancel();
    setGrid({ ...grid, highlighted: index });
    if (hasChildren(row)) getShopType(row.Id, path, goodsType);
    else selectedType(choiceOf(path), grid.highlighted, false);
  }

  function resetType() {
    getShopType(gameId, ALL_TYPES_PATH, ALL);
    selectedType(choiceOf(ALL_TYPES_PATH), 0, true);
  }

  const showsChildren = grid?.rows[0]?.CurrentLevelType === LevelType.ChildGoodsType;
  return { grid, showsChildren, pressRow, resetType };
}
