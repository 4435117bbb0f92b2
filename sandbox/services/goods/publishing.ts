/*
 * Handles the publish form: its terms, the stored form for an edit, the submission and the check
 * for sensitive words. Adding and editing share `submit`, whose action name is also the name of
 * the method called on `world.publications`, so the two must stay in step.
 */
import { type GoodsPublishRequest, type PublishResult, publishingApi } from '#/core/api/goods/publishing';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { holdsSensitiveWord } from '#/sandbox/world/publishing/sensitiveWords';
import { publishTermsOf } from '#/sandbox/world/publishing/terms';

/** Publishes or edits goods. A permission to take screenshots must be the seller's own. */
const submit = (action: 'add' | 'edit') =>
  signedIn<GoodsPublishRequest, PublishResult | null>((request, { world, user }) => {
    const { ThirdAuthorizeId } = request;
    // Without an authorization id there is nothing to check and the request goes on. An id that
    // does not cover this user stops it before anything is stored.
    const isFalse = ThirdAuthorizeId && !world.screenshotPermits.covers(user, ThirdAuthorizeId);
    return isFalse ? refuse('账号授权已失效，请重新授权') : world.publications[action](user, request);
  });

export const publishing = serve(publishingApi, {
  publishShop: signedIn(({ GameType, GoodsType, DealType }, { world, user }) => ({
    IsOnline: world.sellers.of(user).isOnline,
    ...publishTermsOf(GameType, GoodsType, toNumber(DealType)),
  })),
  editShop: signedIn(({ GoodsNo }, { world, user }) => world.publications.stored(user, GoodsNo)),
  add: submit('add'),
  edit: submit('edit'),
  // Works on the text alone, so it needs no signed-in user.
  hasSensitiveWords: ({ str }) => holdsSensitiveWord(str),
});
