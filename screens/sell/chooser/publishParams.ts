import { LevelType } from '#/core/api/game/routes';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import type { SellParams } from '#/core/navigation/params/sell';
import { type ChooserLevel, type ChooserState, DEAL_TYPE_LEVEL, lastIdOf } from './levels';

export type ChosenGame = SellParams['PublishGameRoute']['gameInfo'];

/** The publish form's route parameters. Call once there is a choice at every level. */
export function publishParams(
  game: ChosenGame,
  levels: readonly ChooserLevel[],
  state: ChooserState,
): PublishRouteParams {
  const { choices } = state;
  const goodsType = choices[LevelType.GoodsType];
  return {
    dealType: Number(choices[DEAL_TYPE_LEVEL]?.Id),
    gameId: game.Id,
    lastId: lastIdOf(levels, state, game.Id),
    goodsTypeId: goodsType?.Id ?? '',
    childGoodsTypeId: choices[LevelType.ChildGoodsType]?.Id ?? null,
    goodsTypeProperty: goodsType?.Property,
    gameName: game.Name,
    goodsTypeName: goodsType?.Name,
  };
}
