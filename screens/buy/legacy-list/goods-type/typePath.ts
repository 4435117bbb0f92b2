// The chosen goods type and its child type, and how a tap in the drop-down changes them.
import type { GameGoodsType, GoodsTypeList } from '#/core/api/game/goodsTypes';
import { LevelType } from '#/core/api/game/routes';

export const ALL = '全部';
export const NO_TYPE_LABEL = '商品类型';

/** Once a child type is chosen, the goods type's entry holds the child's `ParentId` in place of its own. */
type PathEntry = Pick<GameGoodsType, 'Name'> & Partial<GameGoodsType>;

/** The goods type, then its child type. */
export type TypePath = readonly PathEntry[];

export interface TypeChoice {
  goodsType: string;
  /** The child type when one is chosen, else the goods type. */
  goodsTypeId: string | null | undefined;
  typeShowName: TypePath;
}

const ALL_TYPES = { Id: '', Name: ALL, Identtify: '0', Property: ALL, IsAll: 0 };
export const ALL_TYPES_PATH: TypePath = [ALL_TYPES];

/** A level's rows, after a first row that stands for all of them. */
export const rowsOf = (list: GoodsTypeList, [type]: TypePath): GameGoodsType[] => [
  { ...ALL_TYPES, IsAll: type?.IsAll ?? 0, CurrentLevelType: list.LevelType },
  ...(list.GameGoodsType ?? []),
];

export const hasChildren = (row: GameGoodsType) =>
  Boolean(row.Id && row.IsSubType) && row.CurrentLevelType !== LevelType.ChildGoodsType;

export function withRow([type]: TypePath, row: GameGoodsType): TypePath {
  const { Name, Property, IsAll, Id, Identtify } = row;
  if (!type || row.CurrentLevelType === LevelType.GoodsType)
    return [{ Name, Property, IsAll, Id, Identtify }];
  return [
    { ...type, ParentId: row.ParentId || type.Id },
    { Name, Id, IsAll, Identtify },
  ];
}

export const choiceOf = (path: TypePath): TypeChoice => ({
  goodsType: path.findLast(({ Name }) => Name && Name !== ALL)?.Name ?? NO_TYPE_LABEL,
  goodsTypeId: path.findLast(({ Id }) => Id)?.Id ?? null,
  typeShowName: path,
});
