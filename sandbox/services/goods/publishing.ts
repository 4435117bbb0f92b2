import { publishingApi } from '#/core/api/goods/publishing';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { holdsSensitiveWord } from '#/sandbox/world/publishing/sensitiveWords';
import { publishTermsOf } from '#/sandbox/world/publishing/terms';

export const publishing = serve(publishingApi, {
  publishShop: signedIn(({ GameType, GoodsType, DealType }, { world, user }) => ({
    IsOnline: world.sellers.of(user).isOnline,
    ...publishTermsOf(GameType, GoodsType, toNumber(DealType)),
  })),
  editShop: signedIn(({ GoodsNo }, { world, user }) => world.publications.stored(user, GoodsNo)),
  add: signedIn((request, { world, user }) => world.publications.add(user, request)),
  edit: signedIn((request, { world, user }) => world.publications.edit(user, request)),
  hasSensitiveWords: ({ str }) => holdsSensitiveWord(str),
});
