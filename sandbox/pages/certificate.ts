/*
 * Draws the certificate as an SVG from the order's present data, after checking that the token's
 * user is the buyer and that the order has been certified.
 */
import { CERTIFICATE_PATHS } from '#/core/api/order/certificate';
import { certificatePicture } from '#/sandbox/art/certificate';
import { site } from '#/sandbox/pages/site';

/** The trade certificate, for the buyer who has applied for it. */
export const certificatePictures = site('order', (app) => {
  app.on('GET', Object.values(CERTIFICATE_PATHS), (c) => {
    const { sessions, orders, users } = c.env.world;
    const user = sessions.userOf(c.req.header('authorization'), 'order');
    if (!user) return c.text('This picture needs a token.', 401);
    const order = orders.get(c.req.query('orderId'));
    // An unknown order fails this test too, so it gets the same answer as another buyer's order or
    // one without a certificate.
    if (order?.buyerId !== user.id || !order.certifiedAt)
      return c.text('No certificate has been issued.', 403);

    // The title is cut to 18 characters, and a missing line or seller leaves its row empty.
    const picture = certificatePicture([
      ['订单编号', order.id],
      ['商品名称', order.lines[0]?.listing.title.slice(0, 18) ?? ''],
      ['买家', user.userName],
      ['卖家', users.byId(order.sellerId)?.userName ?? ''],
      ['成交金额', `¥${(order.shown.DealPrice ?? order.price).toFixed(2)}`],
      ['出具时间', order.certifiedAt],
    ]);
    return c.body(picture, 200, { 'content-type': 'image/svg+xml' });
  });
});
