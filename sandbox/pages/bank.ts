/*
 * Plays the bank's side of binding a card. The self-submitting form brings the user to the GET
 * page with the request number in the query, where each button stands for an outcome. A click
 * posts the button's value to the same address, and the script then moves on to the app's result
 * route. Both handlers look the binding up by that request number and answer 404 when there is
 * none.
 */
import { html } from 'hono/html';
import { CardKind } from '#/core/api/newpay/quickPay';
import { addressOf } from '#/sandbox/addresses';
import { site } from '#/sandbox/pages/site';
import { standIn } from '#/sandbox/pages/standIn';
import { type CardBehaviour, isCardBehaviour } from '#/sandbox/world/funds/quickPay';
import { BANK_HOST } from '#/sandbox/world/funds/quickPayBanks';

/** The form that the pay service returns to the app. It submits itself to the bank. */
export const bindingForm = (requestNo: string) =>
  `<form action="${addressOf(BANK_HOST, '/bind')}">` +
  `<input type="hidden" name="requestNo" value="${requestNo}"></form>` +
  '<script>document.forms[0].submit()</script>';

/**
 * The keys become the buttons' values and come back as the POST body. The `Record` type demands a
 * text for each behaviour, and the first entry gets the primary style.
 */
const CARDS: Record<CardBehaviour, string> = {
  pays: '绑定一张正常的卡',
  declines: '绑定一张余额不足的卡',
  'pays-late': '绑定一张稍后扣款成功的卡',
  'fails-late': '绑定一张稍后扣款失败的卡',
  hangs: '绑定一张一直处理中的卡',
};

// `replace` leaves no step in the browser's history, which a frame shares with the app.
const script = `
  for (const button of document.querySelectorAll('button')) button.onclick = async () => {
    await fetch(location.href, { method: 'POST', body: button.value });
    location.replace(data.resultUrl);
  };
`;

export const bank = site(BANK_HOST, (app) => {
  app.get('/bind', (c) => {
    const binding = c.env.world.quickPay.binding(c.req.query('requestNo'));
    if (!binding) return c.notFound();
    const title = `${binding.bankName}${binding.kind === CardKind.Debit ? '储蓄卡' : '信用卡'}`;
    const body = html`<div class="card">
      <h1>${title}</h1>
      <p class="muted">绑定后将支付 ¥${binding.attempt.outsideAmount.toFixed(2)}</p>
      ${Object.entries(CARDS).map(
        ([behaviour, text], index) =>
          html`<button value="${behaviour}" class="${index > 0 ? 'secondary' : ''}">${text}</button>`,
      )}
      <button value="" class="secondary">绑定失败</button>
    </div>`;
    // The script reads this as `data.resultUrl` once its POST has been answered, so the binding is
    // finished before the result page opens.
    const resultUrl = c.env.reachable(addressOf('m', '/#/bind_result'));
    return c.html(standIn({ title, body, script, data: { resultUrl } }));
  });

  app.post('/bind', async (c) => {
    const { quickPay } = c.env.world;
    const binding = quickPay.binding(c.req.query('requestNo'));
    if (!binding) return c.notFound();
    const choice = await c.req.text();
    // Text that is not a card behaviour reaches `finishBinding` as undefined, never as an
    // unchecked string.
    quickPay.finishBinding(binding, isCardBehaviour(choice) ? choice : undefined);
    return c.body(null, 204);
  });

  app.get('/agreement/:title', (c) => {
    const title = c.req.param('title');
    const body = html`<div class="card">
      <h1>${title}</h1>
      <p>1. 您授权银行按照平台发出的支付指令，从所绑定的银行卡中扣款。</p>
      <p>2. 您可以随时在“银行卡管理”中解除绑定。</p>
    </div>`;
    return c.html(standIn({ title, body }));
  });
});
