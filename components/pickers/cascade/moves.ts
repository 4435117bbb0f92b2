import { GameClass } from '#/core/api/game/games';
import { LevelType } from '#/core/api/game/routes';
import { getListDataSearch, getRoute } from '#/core/catalogue/queries';
import type { PickerConfig } from './config';
import {
  arrangeLevels,
  type CatalogueOption,
  choiceAt,
  EMPTY_SELECTION,
  GAME_CLASS_LEVEL,
  GAME_CLASSES,
  GAME_LEVEL,
  gridPosition,
  LEVEL_GROUPS,
  type PickerLevel,
  type PickerSelection,
} from './selection';
import { type Answer, DeadEnd, inOrderOf } from './sources';

/** What a tap does: what shows at once and, when it needs the services, what shows after that. */
export interface Move {
  now: PickerSelection;
  load?: (answer: Answer) => Promise<PickerSelection>;
}

const NO_SEARCH = { searchText: '', isSearching: false };

const noLevels = () => new DeadEnd('没有路由');

const gameIdOf = (config: PickerConfig, levels: PickerLevel[]) =>
  config.gameId ?? choiceAt(levels, LevelType.Game)?.Id ?? '';

/** What the options of a level hang under. Undefined in a route that lacks the parent level. */
function parentOf(config: PickerConfig, levels: PickerLevel[], level: PickerLevel, tappedId?: string) {
  if (LEVEL_GROUPS.goodsType(level) || level.LastLevelType === LevelType.Game)
    return gameIdOf(config, levels);
  const parent = levels.find((each) => each.LevelType === level.LastLevelType);
  return parent && (tappedId ?? parent.choice?.Id);
}

async function optionsOf(
  config: PickerConfig,
  { levels, curPos }: PickerSelection,
  answer: Answer,
  tappedId?: string,
) {
  const level = levels[curPos];
  if (!level) return [];
  if (LEVEL_GROUPS.game(level)) {
    const isMobile = choiceAt(levels, LevelType.None)?.Id === GameClass.Mobile;
    const games = (await answer(getListDataSearch(isMobile))) ?? [];
    return config.openGame ? inOrderOf(config.openGame, games) : games;
  }
  const parentId = parentOf(config, levels, level, tappedId);
  if (parentId === undefined) return [];
  if (LEVEL_GROUPS.goodsType(level)) return config.goodsTypes(answer, parentId, level.LevelType);
  if (LEVEL_GROUPS.childType(level)) return config.childTypes(answer, parentId, level.LevelType);
  return config.routeNodes(answer, parentId, level.LevelType);
}

/** Fills the grid for the current level, passing over a child-type level that has no options. */
async function fillGrid(
  config: PickerConfig,
  selection: PickerSelection,
  answer: Answer,
  tappedId?: string,
): Promise<PickerSelection> {
  const searchData = await optionsOf(config, selection, answer, tappedId);
  const { levels, curPos } = selection;
  const isChildless = searchData.length === 0 && levels[curPos]?.LevelType === LevelType.ChildGoodsType;
  if (!isChildless || config.keepsEmptyChildLevel) return { ...selection, searchData, isSearching: false };

  const shortened = {
    ...selection,
    levels: levels.filter((level) => !LEVEL_GROUPS.childType(level)),
    droppedLevels: levels.filter(LEVEL_GROUPS.childType),
  };
  // With no level left to move on to, the goods type ends the choice and the grid keeps the types.
  if (curPos >= shortened.levels.length) return shortened;
  return fillGrid(config, shortened, answer, gameIdOf(config, levels));
}

const moveTo = (config: PickerConfig, now: PickerSelection, tappedId?: string): Move => ({
  now,
  load: (answer) => fillGrid(config, now, answer, tappedId),
});

async function openGivenGame(config: PickerConfig, gameId: string, answer: Answer) {
  const typesLoad = config.goodsTypes(answer, gameId, LevelType.GoodsType);
  // The two requests run together, but a game without levels is reported as that.
  const [route] = await Promise.allSettled([answer(getRoute(gameId)), typesLoad]);
  if (route.status === 'rejected') throw route.reason;
  if (!route.value?.length) throw noLevels();
  const levels = arrangeLevels(route.value, config.levelGroups);
  return { ...EMPTY_SELECTION, levels, searchData: await typesLoad };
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

  const chosen = [...selection.levels.slice(0, 1), { ...gameLevel, choice: game }];
  const further = arrangeLevels(route, config.levelGroups);
  const opened = { ...selection, levels: [...chosen, ...further], droppedLevels: [] };
  if (further.length === 0) return opened;
  return fillGrid(config, { ...opened, ...NO_SEARCH, curPos: chosen.length }, answer);
}

/** The current level takes the option, and every later level loses its choice. */
function choose(selection: PickerSelection, position: number, option: CatalogueOption): PickerSelection {
  const levels = selection.levels.map((level, index) =>
    index < position ? level : { ...level, choice: index === position ? option : undefined },
  );
  if (levels[position]?.LevelType !== LevelType.GoodsType) return { ...selection, levels };
  // This goods type may have children although the one before it had none.
  const restored = selection.droppedLevels.map((level) => ({ ...level, choice: undefined }));
  levels.splice(position + 1, 0, ...restored);
  return { ...selection, levels, droppedLevels: [] };
}

export function tapOption(config: PickerConfig, selection: PickerSelection, option: CatalogueOption): Move {
  const position = gridPosition(selection);
  const now = { ...choose(selection, position, option), ...(config.clearsSearchOnEveryTap && NO_SEARCH) };

  switch (selection.levels[position]?.LevelType) {
    case LevelType.None: {
      const levels = [{ ...GAME_CLASS_LEVEL, choice: option }, GAME_LEVEL];
      return moveTo(config, { ...now, ...NO_SEARCH, levels, curPos: 1 });
    }
    case LevelType.Game: {
      // The game counts as chosen only once its levels are known, or it could be confirmed without them.
      const levels = now.levels.map((level, index) =>
        index < position ? level : { ...level, choice: undefined },
      );
      return { now: { ...now, levels }, load: (answer) => openGame(config, now, option, answer) };
    }
    default:
      if (position === now.levels.length - 1) return { now };
      return moveTo(config, { ...now, curPos: position + 1 }, option.Id);
  }
}

/** Later levels keep their choices until an option is tapped. */
export function tapLevel(config: PickerConfig, selection: PickerSelection, curPos: number): Move {
  const now = { ...selection, ...NO_SEARCH, curPos };
  if (selection.levels[curPos]?.LevelType === LevelType.None)
    return { now: { ...now, searchData: GAME_CLASSES } };
  return moveTo(config, now);
}
