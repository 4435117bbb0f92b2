/*
 * Attaches a seller's account pictures to the orders in which they sold the given goods.
 */
import { accountImagesApi } from '#/core/api/goods/accountImages';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';

export const accountImages = serve(accountImagesApi, {
  upload: signedIn(({ ShopNo, ImagesUrl }, { world, user }) => {
    // A user's orders may include purchases, hence the check on `sellerId`. Several orders can
    // match, and they then share the same pictures.
    const sales = world.orders
      .of(user.id)
      .filter(({ sellerId, lines }) => sellerId === user.id && lines[0]?.listing.number === ShopNo);
    if (sales.length === 0) return refuse('商品不存在');
    // The order shows the pictures only after `markScreenshotsUploaded`.
    for (const order of sales) order.screenshots.offered = ImagesUrl;
    return true;
  }),
});
