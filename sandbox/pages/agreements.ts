/*
 * Serves short agreement pages on the `www` site, one route for each entry of a table. Every page
 * shares one layout and differs only in its title and clauses.
 */
import { html } from 'hono/html';
import { site } from '#/sandbox/pages/site';
import { standIn } from '#/sandbox/pages/standIn';

/**
 * The key is the last part of the path, the first text is the title, and the rest are clauses
 * numbered from 1: `terms` is served at `/agreement/terms` with clauses 1 to 3. A new entry needs
 * no other change here.
 */
const AGREEMENTS: Record<string, [title: string, ...clauses: string[]]> = {
  terms: [
    '用户服务协议',
    '平台为游戏账号、游戏币、装备及充值服务的买卖双方提供交易撮合与资金托管。',
    '买家支付的款项由平台托管，确认收货后转入卖家账户。',
    '用户应完成实名认证，并妥善保管登录密码与支付密码。未成年人不得参与交易。',
  ],
  privacy: [
    '隐私政策',
    '我们仅在提供交易服务所必需的范围内收集您的手机号、实名信息与设备信息。',
    '未经您的同意，我们不会向第三方提供您的个人信息。',
    '您可以随时查询、更正个人信息，或申请注销账户。',
  ],
  safety: [
    '交易安全规范',
    '请全程在平台内沟通与付款，不要添加对方的站外联系方式。',
    '平台客服不会索要支付密码或短信验证码。',
    '收到商品并核对无误后，再确认收货。',
  ],
  merchant: [
    '商家服务协议',
    '商家应如实填写资料，并缴纳诚信保证金。保证金在退出商家后退还到平台账户余额。',
    '商家应按承诺的时效发货或收货。多次超时的，平台可以警告或暂停服务。',
    '诚信保证金余额低于50%时，平台将自动暂停商家服务。',
  ],
  'merchant-kinds': [
    '商家入驻说明',
    '商城商家在获准的经营类目内出售游戏币，每个类目收取技术服务费。',
    '收货商家向玩家收购游戏币，按流量包计算收货次数。',
    '其他商家可以发布对应类型的商品，并展示商家认证标识。',
  ],
};

/** The real site's pages define `$`, which the app's sheets use to remove the header. */
const ELEMENT_QUERY = 'window.$ = (selector) => document.querySelector(selector);';

export const agreements = site('www', (app) => {
  for (const [name, [title, ...clauses]] of Object.entries(AGREEMENTS)) {
    // Built once per entry, outside the request handler, so requests for a page share the same
    // body.
    const body = html`<div id="head-wrap" class="muted">Velmora</div>
      <div class="title" hidden>帮助中心</div>
    <div class="content_box card">
      <h1 class="title">${title}</h1>
      <p class="time-box muted">更新于 2025-03-01</p>
      ${clauses.map((clause, index) => html`<p>${index + 1}. ${clause}</p>`)}
    </div>`;
    app.get(`/agreement/${name}`, (c) => c.html(standIn({ title, body, script: ELEMENT_QUERY })));
  }
});
