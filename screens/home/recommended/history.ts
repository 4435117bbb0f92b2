import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type { IdentityQuery } from '#/core/api/game/recommendations';
import { type GameRouteLevel, isRouteLevel, LevelType } from '#/core/api/game/routes';
import type { Chosen, HomeBrowseHistory } from '#/core/api/goods/browseHistory';
import type { GoodsQuery } from '#/core/api/goods/goodsQuery';
import type { PageQuery } from '#/core/api/paging';
import type { RootStackParams } from '#/core/navigation/routes';
import { isFilled } from '#/core/validation/emptiness';

export type Search = Omit<GoodsQuery, keyof PageQuery>;

/** A browse history with its game's data from the catalogue. `GameId` is the game's id here, not its identity. */
export interface ResolvedHistory extends HomeBrowseHistory {
  GameId: string;
  Name: string;
  /** Whether the search reached the last level of the route. */
  isLastLy: boolean;
  isHasSubType: boolean;
  LevelTypeArr: LevelType[];
  searchParams: Search;
}

const IDENTITY_FIELDS: Partial<Record<LevelType, keyof HomeBrowseHistory>> = {
  [LevelType.Route1]: 'QuId',
  [LevelType.Route2]: 'FuId',
  [LevelType.Route3]: 'ZYId',
  [LevelType.Route4]: 'OSId',
  [LevelType.Route5]: 'OperatorId',
};

const isNullOrZero = (value: Chosen) => value === undefined || value === 'null' || Number(value) === 0;

const chosen = (value: Chosen) => (isNullOrZero(value) ? undefined : String(value));
const allChosen = (values: Chosen[]) => values.flatMap((value) => chosen(value) ?? []);
const filled = (value: Chosen) => (isFilled(value) ? String(value) : undefined);

export const identitiesOf = (history: HomeBrowseHistory): IdentityQuery => ({
  GameIdentity: String(history.GameId),
  GoosdtypeIdentity: allChosen([history.TypeId, history.SubTypeId]),
  GameotherIdentity: allChosen([history.OSId, history.OperatorId, history.QuId, history.FuId, history.ZYId]),
});

/** A later pair replaces an earlier one of the same attribute. */
const attributesOf = (pairs: string) =>
  Object.fromEntries(
    pairs.split('_').map((pair) => {
      const [attribute = '', ...value] = pair.split('$');
      return [attribute, value.slice(0, 1)];
    }),
  );

function searchOf(history: HomeBrowseHistory): Search {
  const pairs = chosen(history.Property);
  return {
    LastId: history.LastId,
    GoodsType: history.GoodsTypeId,
    SortType: chosen(history.Order),
    SecurityList: chosen(history.AttachProperty)?.split('_'),
    DealType: chosen(history.DealType),
    MaxPrice: filled(history.MaxPrice),
    MinPrice: filled(history.MinPrice),
    KeyWord: filled(history.KeyWord),
    ShopAttributeIdentifyList: pairs === undefined ? undefined : attributesOf(pairs),
  };
}

export function resolveHistory(
  history: HomeBrowseHistory,
  found: GameInfoListEntry,
  levels: GameRouteLevel[],
): ResolvedHistory {
  const LastLevelType = levels.find((level) => level.IsLast)?.LevelType;
  const lastNode = found.GameOther?.at(-1);
  return {
    ...history,
    GameId: found.GameInfo?.Id ?? '',
    Name: found.GameInfo?.Name ?? '',
    isLastLy: lastNode !== undefined && lastNode.CurrentLevelType === LastLevelType,
    isHasSubType: levels.some((level) => level.LevelType === LevelType.ChildGoodsType),
    LevelTypeArr: levels.filter(isRouteLevel).map((level) => level.LevelType),
    searchParams: searchOf(history),
  };
}

const NONE = 'n';

function advancedFilterOf(history: HomeBrowseHistory) {
  const [min, max] = [filled(history.MinPrice), filled(history.MaxPrice)];
  const attributes = chosen(history.Property)?.replaceAll('$', ':').replaceAll('_', ';');
  if (!min && !max && !attributes) return undefined;
  return [NONE, min ?? NONE, max ?? NONE, NONE, attributes ?? NONE].join('-');
}

/** Added to a route that stops above the last level, since the goods list ignores the last part of such a route. */
const NO_NODE = '0';

function gameRouteOf(history: ResolvedHistory) {
  const fields = history.LevelTypeArr.map((level) => IDENTITY_FIELDS[level]);
  const identities = allChosen(fields.map((field) => field && history[field]));
  return (history.isLastLy || identities.length === 0 ? identities : [...identities, NO_NODE]).join('-');
}

/** The search as parameters of the goods list, which takes no keyword, order, deal type or guarantee. */
export function analysisUrl(history: ResolvedHistory): RootStackParams['GoodsListViewNew'] {
  return {
    gameId: history.GameId,
    shopType: allChosen([history.TypeId, history.isHasSubType ? history.SubTypeId : undefined]).join('-'),
    gameRoute: gameRouteOf(history),
    isLastLy: history.isLastLy,
    advancedFilter: advancedFilterOf(history),
  };
}
