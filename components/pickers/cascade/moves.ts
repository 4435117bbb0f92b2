import { GameClass } from '#/core/api/game/games';
import { LevelType } from '#/core/api/game/routes';
import { forget, levelAfter, take } from '#/core/catalogue/levelWalk';
import { getListDataSearch, getRoute } from '#/core/catalogue/queries';
import type { PickerConfig } from './config';
import {
  arrangeLevels,
  type CatalogueOption,
  columnOf,
  EMPTY_SELECTION,
  GAME_CLASS_LEVEL,
  GAME_CLASSES,
  GAME_LEVEL,
  gridLevel,
  LEVEL_GROUPS,
  type PickerLevel,
  type PickerSelection,
} from './selection';
import { type Answer, DeadEnd, inOrderOf } from './sources';

/** The result of a tap. `now` shows at once. If the services are needed, `load` returns what shows next. */
export interface Move {
  now: PickerSelection;
  load?: (answer: Answer) => Promise<PickerSelection>;
}

const NO_SEARCH = { searchText: '', isSearching: false };

const noLevels = () => new DeadEnd('没有路由');

const gameIdOf = (config: PickerConfig, { choices }: PickerSelection) =>
  config.gameId ?? choices[LevelType.Game]?.Id ?? '';

const typesOf = (selection: PickerSelection) => columnOf(selection).map((level) => level.LevelType);

/**
 * Returns the id for which a level's options are requested: that of the choice one level above. If that level is hidden
 * because the goods type has no child types, it is the game's id.
 */
function parentOf(config: PickerConfig, selection: PickerSelection, level: PickerLevel, tappedId?: string) {
  if (LEVEL_GROUPS.goodsType(level) || level.LastLevelType === LevelType.Game)
    return gameIdOf(config, selection);
  if (selection.isChildless && level.LastLevelType === LevelType.ChildGoodsType)
    return gameIdOf(config, selection);
  if (!typesOf(selection).includes(level.LastLevelType)) return undefined;
  return tappedId ?? selection.choices[level.LastLevelType]?.Id;
}

async function optionsOf(
  config: PickerConfig,
  selection: PickerSelection,
  answer: Answer,
  tappedId?: string,
) {
  const level = columnOf(selection).find((each) => each.LevelType === selection.current);
  if (!level) return [];
  if (LEVEL_GROUPS.game(level)) {
    const isMobile = selection.choices[LevelType.None]?.Id === GameClass.Mobile;
    const games = (await answer(getListDataSearch(isMobile))) ?? [];
    return config.openGame ? inOrderOf(config.openGame, games) : games;
  }
  const parentId = parentOf(config, selection, level, tappedId);
  if (parentId === undefined) return [];
  if (LEVEL_GROUPS.goodsType(level)) return config.goodsTypes(answer, parentId, level.LevelType);
  if (LEVEL_GROUPS.childType(level)) return config.childTypes(answer, parentId, level.LevelType);
  return config.routeNodes(answer, parentId, level.LevelType);
}

/** Fills the grid for the current level. Skips a child-type level that has no options. */
async function fillGrid(
  config: PickerConfig,
  selection: PickerSelection,
  answer: Answer,
  tappedId?: string,
): Promise<PickerSelection> {
  const searchData = await optionsOf(config, selection, answer, tappedId);
  const isChildless = searchData.length === 0 && selection.current === LevelType.ChildGoodsType;
  if (!isChildless || config.keepsEmptyChildLevel) return { ...selection, searchData, isSearching: false };

  const next = levelAfter(typesOf(selection), selection.current);
  // No level is left, so the goods type ends the choice. The grid keeps showing the goods types.
  if (next === undefined) return { ...selection, isChildless };
  return fillGrid(config, { ...selection, isChildless, current: next }, answer, gameIdOf(config, selection));
}

const moveTo = (config: PickerConfig, now: PickerSelection, tappedId?: string): Move => ({
  now,
  load: (answer) => fillGrid(config, now, answer, tappedId),
});

async function openGivenGame(config: PickerConfig, gameId: string, answer: Answer) {
  const typesLoad = config.goodsTypes(answer, gameId, LevelType.GoodsType);
  // Both requests run at once. If the game has no levels, report that, whatever the other request returns.
  const [route] = await Promise.allSettled([answer(getRoute(gameId)), typesLoad]);
  if (route.status === 'rejected') throw route.reason;
  if (!route.value?.length) throw noLevels();
  const levels = arrangeLevels(route.value, config.levelGroups);
  const current = levels[0]?.LevelType ?? LevelType.GoodsType;
  return { ...EMPTY_SELECTION, levels, current, searchData: await typesLoad };
}

export function reset(config: PickerConfig): Move {
  const { gameId } = config;
  if (gameId !== undefined)
    return { now: EMPTY_SELECTION, load: (answer) => openGivenGame(config, gameId, answer) };
  return { now: { ...EMPTY_SELECTION, levels: [GAME_CLASS_LEVEL], searchData: GAME_CLASSES } };
}

async function openGame(
  config: PickerConfig,
  selection: PickerSelection,
  game: CatalogueOption,
  answer: Answer,
) {
  const route = (await answer(getRoute(game.Id))) ?? [];
  const gameLevel = route.find(LEVEL_GROUPS.game);
  if (!gameLevel) throw noLevels();

  const further = arrangeLevels(route, config.levelGroups);
  const levels = [GAME_CLASS_LEVEL, gameLevel, ...further];
  const opened = { ...take(selection, game), levels, isChildless: false };
  const next = further[0]?.LevelType;
  if (next === undefined) return opened;
  return fillGrid(config, { ...opened, ...NO_SEARCH, current: next }, answer);
}

export function tapOption(config: PickerConfig, selection: PickerSelection, option: CatalogueOption): Move {
  const current = gridLevel(selection)?.LevelType ?? LevelType.None;
  const left = {
    ...forget(typesOf(selection), { ...selection, current }),
    ...(config.clearsSearchOnEveryTap && NO_SEARCH),
  };
  // The game counts as chosen only once its levels are known, or it could be confirmed without them.
  if (current === LevelType.Game)
    return { now: left, load: (answer) => openGame(config, left, option, answer) };

  // The new goods type may have child types, even if the previous one had none.
  const now = { ...take(left, option), isChildless: left.isChildless && current !== LevelType.GoodsType };
  if (current === LevelType.None) {
    const levels = [GAME_CLASS_LEVEL, GAME_LEVEL];
    return moveTo(config, { ...now, ...NO_SEARCH, levels, current: LevelType.Game });
  }
  const next = levelAfter(typesOf(now), current);
  return next === undefined ? { now } : moveTo(config, { ...now, current: next }, option.Id);
}

/** Later levels keep their choices until an option is tapped. */
export function tapLevel(config: PickerConfig, selection: PickerSelection, position: number): Move {
  const current = typesOf(selection)[position] ?? LevelType.None;
  const now = { ...selection, ...NO_SEARCH, current };
  return current === LevelType.None ? { now: { ...now, searchData: GAME_CLASSES } } : moveTo(config, now);
}
