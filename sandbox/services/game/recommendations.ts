/*
 * Serves the recommended games and resolves a game with its nodes and goods types from their
 * identity texts. Both answers are built from the catalogue on request, so nothing is stored here.
 */
import { recommendationsApi } from '#/core/api/game/recommendations';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { toList } from '#/sandbox/gateway/params';
import { ALL_GAMES, GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, toGameGoodsType, toGameModel } from '#/sandbox/world/catalogue/lookups';

/**
 * The goods types are looked up by name within their game, so a renamed type in the catalogue has
 * to be renamed here too.
 */
const RECOMMENDED = [
  { game: GAMES.flagship, type: '账号' },
  { game: GAMES.oneLevel, type: '游戏币' },
  { game: GAMES.mobileFlagship, type: '成品号' },
  { game: GAMES.crossServer, type: '游戏币' },
  { game: GAMES.noRoute, type: '装备' },
];

export const recommendations = serve(recommendationsApi, {
  games: () =>
    RECOMMENDED.map(({ game, type }) => {
      const { Id, Identtify } = goodsTypeNamed(game, type);
      return { GameId: game.Id, GameName: game.Name, GameGoodsTypeId: Id, GameGoodsTypeIdentify: Identtify };
    }),

  byIdentity({ GameIdentity, GoosdtypeIdentity, GameotherIdentity }) {
    const game = ALL_GAMES.find(({ Identify }) => Identify === GameIdentity);
    if (!game) return refuse('游戏不存在');
    // Identities that match nothing are dropped without a refusal, so both lists may come back
    // empty. Just an unknown game refuses the request.
    return {
      GameInfo: toGameModel(game),
      GameOther: game.nodes.filter(({ Identify = '' }) => toList(GameotherIdentity).includes(Identify)),
      GoodsType: game.goodsTypes
        .filter(({ Identtify }) => toList(GoosdtypeIdentity).includes(Identtify))
        .map(toGameGoodsType),
    };
  },
});
