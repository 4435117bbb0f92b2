import { LevelType } from '#/core/api/game/routes';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import type { CatalogueGame } from '#/sandbox/world/catalogue/build';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';

interface Opened {
  Id: string;
  ParentId?: string;
  CurrentLevelType?: LevelType;
}

const opened = (game: CatalogueGame, goodsTypes: string[] = [], nodes: string[] = []): Opened[] => [
  { Id: game.Id, CurrentLevelType: LevelType.Game },
  ...goodsTypes.map((name) => goodsTypeNamed(game, name)),
  ...nodes.map((name) => nodeNamed(game, name)),
];

/** On purpose in another order than the catalogue's: the pickers must keep this one. */
const MALL = [
  ...opened(GAMES.noRoute, ['游戏币']),
  ...opened(GAMES.flagship, ['灵石', '游戏币'], ['电信二区', '电信一区', '碧海潮生', '烟雨江南', '剑啸九天']),
  // Only the game itself is opened here. In the next game, no server is.
  ...opened(GAMES.crossServer),
  ...opened(GAMES.oneLevel, ['游戏币']),
  ...opened(GAMES.singleRoute, ['游戏币'], ['全国大区', '四海同服']),
];
const RECEIVING = [
  ...opened(GAMES.noRoute, ['灵石', '游戏币']),
  ...opened(GAMES.flagship, ['灵石', '游戏币']),
  ...opened(GAMES.crossServer),
  ...opened(GAMES.singleRoute, ['游戏币']),
];

/** What the platform opens to merchants and to those who apply to become one. */
export function openedIds(merchantType: number, level: LevelType, parentId?: string) {
  return (merchantType === MerchantType.Receiving ? RECEIVING : MALL)
    .filter((row) => row.CurrentLevelType === level && (!parentId || row.ParentId === parentId))
    .map((row) => row.Id);
}
