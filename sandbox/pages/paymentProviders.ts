/*
 * Plays the outside payment parties: a pay page on two hosts and a QR picture on a third. The
 * address builders put an attempt's id into a link, and the routes read it back to find the
 * attempt in the world's checkout. Opening the pay page only shows a form; posting it runs
 * `decide`, which changes the world and returns the text for the result page.
 */
import { html } from 'hono/html';
import { PayType } from '#/core/api/newpay/cashier';
import { addressOf } from '#/sandbox/addresses';
import { qrCode } from '#/sandbox/art/qrCode';
import { refuse } from '#/sandbox/gateway/refusal';
import { site } from '#/sandbox/pages/site';
import { standIn } from '#/sandbox/pages/standIn';
import type { Attempt } from '#/sandbox/world/funds/checkout';
import type { World } from '#/sandbox/world/world';

// Alipay's page has an open-API address and Huabei's has not, because phones open the two differently.
const OPEN_API_HOST = 'alipay';
const HUABEI_HOST = 'huabei';
const WECHAT_HOST = 'wechat';

/**
 * Every pay type other than Alipay gets the Huabei host. The `trade` parameter must keep the name
 * that both `/pay` routes read; an attempt with id 42 gives "/pay?charset=utf-8&trade=42".
 */
export const payPageOf = ({ id, payType }: Attempt) =>
  addressOf(payType === PayType.Alipay ? OPEN_API_HOST : HUABEI_HOST, `/pay?charset=utf-8&trade=${id}`);

export const qrPictureOf = ({ id }: Attempt) => addressOf(WECHAT_HOST, `/qr/${id}`);

/**
 * Turns the pressed button into an action and returns the sentence to show. Checkout and orders
 * return a refusal with a message, or nothing on success, hence the `??` fallbacks.
 */
function decide(choice: string, attempt: Attempt, { checkout, orders }: World) {
  if (choice === 'pay') return checkout.payOutside(attempt)?.message ?? '支付成功';
  if (choice === 'pay-silently')
    return checkout.payOutside(attempt, { isNoticeLost: true })?.message ?? '支付成功';
  // Catches "leave", an empty choice and unknown values before anything changes, so only "cancel"
  // gets past this line.
  if (choice !== 'cancel') return '尚未支付';
  // The payment may belong to something other than an order; then there is nothing to cancel and a
  // refusal is shown.
  const order = orders.get(attempt.payOrder.businessId);
  const refusal = order ? orders.cancel(order, '超时未支付') : refuse('这笔付款没有可取消的订单');
  return refusal?.message ?? '订单已取消';
}

const style = 'main { text-align: center; } .amount { margin: 12px 0 0; font-size: 36px; font-weight: 700; }';

const page = (title: string, content: ReturnType<typeof html>) =>
  standIn({ title, style, body: html`<div class="card"><h1>${title}</h1>${content}</div>` });

const payPagesAt = (host: string) =>
  site(host, (app) => {
    app.get('/pay', (c) => {
      const attempt = c.env.world.checkout.get(c.req.query('trade'));
      if (!attempt) return c.notFound();
      // The form has no action, so the browser posts to the current address, and `trade` in its
      // query reaches the POST route.
      const form = html`
        <p class="amount">¥${attempt.outsideAmount.toFixed(2)}</p>
        <p class="muted">${attempt.payOrder.purpose} ${attempt.payOrder.businessId}</p>
        <form method="post">
          <button name="choice" value="pay">确认付款</button>
          <button name="choice" value="pay-silently" class="secondary">付款，但通知丢失</button>
          <button name="choice" value="leave" class="secondary">暂不付款</button>
          <button name="choice" value="cancel" class="secondary">让订单超时取消</button>
        </form>`;
      return c.html(page('确认付款', form));
    });

    app.post('/pay', async (c) => {
      const attempt = c.env.world.checkout.get(c.req.query('trade'));
      if (!attempt) return c.notFound();
      // Only the pressed button's value is sent. Without one, the empty string counts as not paid.
      const choice = new URLSearchParams(await c.req.text()).get('choice') ?? '';
      return c.html(page(decide(choice, attempt, c.env.world), html`<p class="muted">请回到应用继续。</p>`));
    });
  });

export const alipayPages = payPagesAt(OPEN_API_HOST);
export const huabeiPages = payPagesAt(HUABEI_HOST);

/**
 * Draws from the id in the path alone, without looking up the attempt.
 */
export const weChatCodes = site(WECHAT_HOST, (app) => {
  app.get('/qr/:id', (c) => c.body(qrCode(c.req.param('id')), 200, { 'content-type': 'image/svg+xml' }));
});
