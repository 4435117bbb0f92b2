/*
 * Serves the games that can be recycled, the merchants listed for one of them and the state of a
 * single merchant.
 */
import { recyclingApi } from '#/core/api/da/recycling';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { RECYCLED_GAMES } from '#/sandbox/world/recyclers';

export const recycling = serve(recyclingApi, {
  games: () => RECYCLED_GAMES.map(({ Id, Name, Icon }) => ({ Id, Name, ImgUrl: Icon })),

  merchants: ({ id }, { world }) =>
    world.recyclers.listed(id).map((shop) => ({
      Id: shop.id,
      MerchantPic: shop.picture,
      MerchantTitle: shop.name,
      MerchantJianJie: shop.motto,
    })),

  merchantStatus({ id }, { world }) {
    const found = world.recyclers.visit(id);
    // A closed merchant still gets an answer, with `IsOpen` false; an unknown id is refused.
    return found ? { IsOpen: found.isOpen, MerchantOpenUrl: found.link } : refuse('商家不存在');
  },
});
