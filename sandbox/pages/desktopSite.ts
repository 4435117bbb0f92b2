/*
 * Serves two fixed cards on the host `www`: a home page that tells the user how to return to the
 * app, and a page for the sellers' activity.
 */
import { html } from 'hono/html';
import { site } from '#/sandbox/pages/site';
import { standIn } from '#/sandbox/pages/standIn';

const body = html`<div class="card">
  <h1>Velmora 电脑版</h1>
  <p class="muted">按浏览器的返回键回到应用。</p>
</div>`;

const activity = html`<div class="card">
  <h1>卖家保障计划</h1>
  <p class="muted">参加本活动后即可继续发布商品。</p>
</div>`;

export const desktopSite = site('www', (app) => {
  app.get('/', (c) => c.html(standIn({ title: 'Velmora', body })));
  app.get('/activity', (c) => c.html(standIn({ title: '卖家保障计划', body: activity })));
});
