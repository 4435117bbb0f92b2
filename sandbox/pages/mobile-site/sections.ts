/*
 * Builds the HTML sections of a mobile site, with the CSS they need. Each section starts out
 * hidden under an id of its own, and links between pages are hash addresses such as "#/login".
 * Sections that depend on a visitor, an account list or an installer address are functions called
 * with those values; the rest are built once, when the module loads. Values pass through the
 * `html` tag, which escapes strings but leaves nested `html` results as they are, so small
 * fragments can be put together into larger ones.
 */
import { html } from 'hono/html';
import { ACTIVITIES } from '#/sandbox/world/articles/notices';
import { gameOf } from '#/sandbox/world/catalogue/lookups';
import type { Goods } from '#/sandbox/world/goods/record';
import { TOP_CARD_POINTS } from '#/sandbox/world/goods/topCards';
import type { User } from '#/sandbox/world/users';

/**
 * `||` rather than `??`, so that an empty nickname also falls back to the user name.
 */
export const nameOf = (user: User) => user.nickname || user.userName;

/**
 * Shown as plain tiles without a link or form. `colour` goes into an inline style, so it must be a
 * valid CSS colour.
 */
const GIFTS = [
  { emoji: '🧧', name: '5元通用红包', points: 500, colour: '#ffe9e4' },
  { emoji: '💎', name: '100钻石', points: 880, colour: '#e4f1ff' },
  { emoji: '🎟️', name: '手续费减免券', points: 1200, colour: '#fff4dc' },
  { emoji: '🎧', name: '电竞耳机', points: 26800, colour: '#ece7ff' },
];

/** Every page that the app has a screen for. */
const PAGES = {
  '': '首页',
  'buy_index?fromType=1': '我要买',
  sell_index: '我要卖',
  continue_fill: '首充号续充',
  buyer_order: '我购买的商品',
  seller_order: '我出售的商品',
  seller_publish_goods: '我发布的商品',
  buyer_price_reduce: '我求降价的',
  seller_price_reduce: '被求降价的',
  my_collect: '我的收藏',
  role_management: '收货角色管理',
  quick_pub_setting: '快速发布设置',
  account_recycle_index: '账号回收',
  merchant_applylist: '商家认证',
  points_record: '积分记录',
  growth_record: '成长值记录',
  growthrecord: '成长值明细',
  winning_record: '中奖记录',
  cdk_exchange: '兑换码',
  fee_calculator: '手续费计算器',
  notice_list: '公告中心',
  help_center: '帮助中心',
  service_center: '客服中心',
};

/**
 * If no game is found for the goods, `?.` yields undefined, which `html` prints as nothing, and
 * the second link ends in "id=".
 */
const featured = (goods: Goods) => html`
  <div class="card">
    <h2>今日推荐</h2>
    <p class="muted">${goods.title}</p>
    <a class="button" href="#/goods_detail?ShopNumber=${goods.number}">查看商品</a>
    <a class="button secondary" href="#/goods_list?id=${gameOf(goods.lastId)?.Id}">同游戏更多商品</a>
  </div>
`;

/** Where a visitor swaps points for a card. */
const topCard = (count: number, exchange: string) => html`
  <form class="card" action="${exchange}">
    <h2>商品置顶卡</h2>
    <p class="muted">${TOP_CARD_POINTS} 积分，让您的商品置顶一天。您有 ${count} 张。</p>
    <button>兑换置顶卡</button>
  </form>
`;

/**
 * What the shop needs from its caller. Both optional values switch a part of the page on or off.
 */
interface GiftShop {
  /**
   * Absent for a guest, who gets a login link in place of the top-card form.
   */
  visitor?: User;
  /**
   * Shown only when there is a visitor, so its value makes no difference for a guest.
   */
  topCards: number;
  exchange: string;
  featuredGoods?: Goods;
  installer: string;
}

/**
 * An absent visitor or featured item makes its `&&` expression undefined, which `html` leaves out,
 * so the card disappears without an else branch. The arrays from `map` are joined without
 * separators. The page links keep the order in which `PAGES` lists them, and its empty key gives
 * the plain "#/" link.
 */
export const giftShop = ({ visitor, topCards, exchange, featuredGoods, installer }: GiftShop) => html`
  <section id="gift_shop" data-title="积分商城" hidden>
    <div class="card hero">
      <h1>${visitor ? `你好，${nameOf(visitor)}` : '你好，游客'}</h1>
      <p>每日签到、完成交易都能攒积分</p>
      ${visitor ? '' : html`<a class="button secondary" href="#/login">去登录</a>`}
    </div>
    <div class="card">
      <h2>积分好礼</h2>
      <div class="gifts">
        ${GIFTS.map(
          ({ emoji, name, points, colour }) =>
            html`<div><span style="background:${colour}">${emoji}</span>${name}<b>${points} 积分</b></div>`,
        )}
      </div>
    </div>
    ${visitor && topCard(topCards, exchange)}
    ${featuredGoods && featured(featuredGoods)}
    <nav class="card">
      ${Object.entries(PAGES).map(([page, name]) => html`<a href="#/${page}">${name}</a>`)}
      <a href="${installer}">下载安卓版</a>
    </nav>
  </section>
`;

/**
 * A constant, so the list is read once at load; a later change to `ACTIVITIES` does not reach it.
 */
export const activities = html`
  <section id="popular_act" data-title="热门活动" hidden>
    ${ACTIVITIES.map(
      ({ Title, CreateTime }) =>
        html`<div class="card"><h2>${Title}</h2><p class="muted">${CreateTime}</p></div>`,
    )}
  </section>
`;

/**
 * The option's value is the handle, not the displayed name. The label repeats the handle, which
 * keeps two accounts with the same nickname apart.
 */
export const login = (accounts: readonly User[]) => html`
  <section id="login" data-title="网页登录" hidden>
    <form class="card">
      <h1>网页登录</h1>
      <p class="muted">页面把登录信息交给应用；应用只接受平台自己的网站。</p>
      <select name="account" aria-label="演示账号">
        ${accounts.map((user) => html`<option value="${user.handle}">${nameOf(user)}（${user.handle}）</option>`)}
      </select>
      <button>登录</button>
      <p class="muted"><output></output></p>
    </form>
  </section>
`;

/**
 * Has its own back button and, unlike the shop, activity, login and download sections, no
 * `data-title`.
 */
export const promotion = html`
  <section id="promotion_registration" class="promotion_container" hidden>
    <button class="back-option" aria-label="返回">‹ 返回</button>
    <div class="card hero">
      <h1>邀请好友，一起赚</h1>
      <p>好友完成首笔交易，你就能获得推广奖励</p>
    </div>
    <div class="card">
      <h2>三步成为推广员</h2>
      <ol><li>分享你的邀请码</li><li>好友注册并完成交易</li><li>奖励进入你的钱包</li></ol>
    </div>
  </section>
`;

export const appDownload = (installer: string) => html`
  <section id="app_down" data-title="APP下载" hidden>
    <div class="card hero"><h1>Velmora App</h1><p>订单消息即时提醒，交易更省心</p></div>
    <div class="card"><a class="button" href="${installer}">下载安装包</a></div>
  </section>
`;

export const bindResult = html`
  <section id="bind_result" hidden>
    <div class="card"><h1>绑卡申请已提交</h1><p class="muted">请回到应用查看结果。</p></div>
  </section>
`;

/**
 * A plain string, not an `html` result, because escaping would spoil quotes in CSS. It must come
 * after the shared styles of `standIn`: `.hero` and `.card` weigh the same, so the later
 * background wins. The link grid has three columns, and the 23 pages plus the download link fill
 * exactly eight rows.
 */
export const style = `
  p { margin: 0 0 8px; }
  select { width: 100%; padding: 11px 8px; border: 1px solid #d6d6d6; border-radius: 8px; background: #fff; font: inherit; }
  .button:not(.secondary) { color: #fff; }
  .hero { background: linear-gradient(135deg, #ff9a3c, #f5591b); color: #fff; }
  .hero h1 { margin: 0 0 2px; }
  .hero p { margin: 0; font-size: 13px; }
  .gifts { display: grid; grid-template-columns: 1fr 1fr; gap: 12px; font-size: 14px; }
  .gifts span { display: block; margin-bottom: 6px; border-radius: 10px; font-size: 36px; line-height: 76px; text-align: center; }
  .gifts b { display: block; color: #f57b1b; font-size: 13px; }
  dl { display: grid; grid-template-columns: auto 1fr; gap: 4px 16px; }
  dd { margin: 0; overflow-wrap: anywhere; }
  input + input { margin-top: 12px; }
  .pictures { display: block; margin-top: 12px; color: #777; font-size: 13px; }
  nav.card { display: grid; grid-template-columns: repeat(3, 1fr); gap: 12px 4px; font-size: 13px; text-align: center; }
  .back-option { width: auto; margin: 0 0 12px; padding: 0; border: 0; background: none; color: #333; }
`;
