/*
 * Searches the catalogue's games by class, initials, name and property type, and serves single
 * games by id. The list endpoints differ only in the filters they read; `findGames` applies them
 * all and builds the rows.
 */
import { GameClass, gamesApi } from '#/core/api/game/games';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { toText } from '#/sandbox/gateway/params';
import { ALL_GAMES } from '#/sandbox/world/catalogue/games';
import { gameOf, isOfPropertyType, toGameListRow, toGameModel } from '#/sandbox/world/catalogue/lookups';

interface GameFilter {
  gameClass?: string;
  /**
   * The value `hot` is special: it selects the games marked `IsHot` and is not compared with
   * initials.
   */
  initials?: string;
  keyword?: string;
  propertyType?: string;
}

/**
 * An empty filter lets games through, but the text tests need a value to look at: a game without
 * `NameSpell` is dropped even for an empty keyword. The keyword is compared with `NameSpell`,
 * trimmed and in lower case, so ` AB ` finds `cabin`.
 */
function findGames({ gameClass, initials = '', keyword = '', propertyType }: GameFilter) {
  return ALL_GAMES.filter((game) => !gameClass || gameClass === GameClass.All || game.GameType === gameClass)
    .filter((game) =>
      initials === 'hot' ? game.IsHot : game.NameInitials?.toLowerCase().startsWith(initials.toLowerCase()),
    )
    .filter((game) => game.NameSpell?.toLowerCase().includes(keyword.trim().toLowerCase()))
    .filter((game) => !propertyType || game.goodsTypes.some((type) => isOfPropertyType(type, propertyType)))
    .map(toGameListRow);
}

export const games = serve(gamesApi, {
  mobileList: (params) =>
    findGames({
      gameClass: toText(params, 'gameType'),
      initials: toText(params, 'gameNameInitials'),
      keyword: toText(params, 'keyword'),
    }),

  listDataSearch: ({ GameType }) => findGames({ gameClass: GameType }),

  sellList: (params) =>
    findGames({ gameClass: toText(params, 'gameType'), propertyType: toText(params, 'propertyType') }),

  searchList: ({ GameType, Keyword }) => findGames({ gameClass: GameType, keyword: Keyword }),

  listByShopType: ({ propertyType }) => findGames({ propertyType }),

  model: ({ id }) => {
    const game = gameOf(id);
    return game ? toGameModel(game) : refuse('游戏不存在');
  },
});
