import type { LevelGroup } from './selection';
import { allChildTypes, allGoodsTypes, allRouteNodes, type OptionSource } from './sources';

/** Everything in which the pickers differ. */
export interface PickerConfig {
  title: string;
  /** The levels that follow the game, in order; a game's other levels are left out. */
  levelGroups: LevelGroup[];
  /** The game is given, so the picker has no levels for the class and the game. */
  gameId?: string;
  /** Only these games are offered, in this order. */
  openGame?: readonly (string | number)[];
  goodsTypes: OptionSource;
  childTypes: OptionSource;
  routeNodes: OptionSource;
  /** If the chosen goods type has no child types, their level stays, with an empty grid. */
  keepsEmptyChildLevel?: boolean;
  /** "确定" reports whatever has been chosen so far. */
  confirmsUnfinished?: boolean;
  /** The sheet closes by itself on a confirmation or a cancel, without waiting for the parent. */
  hidesItself?: boolean;
  ignoresMask?: boolean;
  throttlesOptions?: boolean;
  /** Level taps are throttled, and ignored while options load. */
  guardsLevelTaps?: boolean;
  clearsSearchOnEveryTap?: boolean;
  hasClearButton?: boolean;
  wrapsOptionNames?: boolean;
  /** The keyboard manager of iOS is off while the sheet shows. */
  pausesKeyboardManager?: boolean;
}

export const WHOLE_CATALOGUE = {
  goodsTypes: allGoodsTypes,
  childTypes: allChildTypes,
  routeNodes: allRouteNodes,
} satisfies Partial<PickerConfig>;
