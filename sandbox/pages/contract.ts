import { html } from 'hono/html';
import { site } from '#/sandbox/pages/site';
import { standIn } from '#/sandbox/pages/standIn';

const body = html`<div class="card">
  <h1>虚拟物品交易合同</h1>
  <p>卖方保证所售物品来源合法，交付后不以任何方式找回。</p>
  <p>买方确认收货后，平台将托管的货款转给卖方。</p>
</div>`;

/** The outside signing service, to which the agent links in an order's chat. */
export const contractPage = site('contract', (app) => {
  app.get('/sign', (c) => c.html(standIn({ title: '电子合同', body })));
});
