/*
 * Joins the flows of the soak into FLOWS, and their steps into the one list from which
 * steps.survey.ts makes its tests. The purchase and the delivery are written out here; the other
 * flows are imported and merged in under their keys. The order within a flow matters: a step
 * without a shortcut starts from the screen that the step before it leaves, and one step's goal is
 * often the very control that the next step presses. What passes between steps is the state of the
 * app, so several `prepare` functions look at the screen before they act.
 */
import { loginApi } from '#/core/api/login/login';
import { createOrderApi } from '#/core/api/order/createOrder';
import { deliveryApi } from '#/core/api/order/delivery';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { BARGAINING } from '#/e2e/soak/flows/bargaining';
import { CHANGES } from '#/e2e/soak/flows/changes';
import { FACE_CHECKS } from '#/e2e/soak/flows/faceChecks';
import { HELP } from '#/e2e/soak/flows/help';
import { APPLICATION } from '#/e2e/soak/flows/merchant';
import { CARD_PAYMENT, WITHDRAWAL } from '#/e2e/soak/flows/money';
import { OFFERING } from '#/e2e/soak/flows/offers';
import { PUBLICATION } from '#/e2e/soak/flows/publication';
import { SHIPPING } from '#/e2e/soak/flows/shipping';
import { asBuyer, inChat, orderButton, paying, type Step, typePayPassword } from '#/e2e/soak/flows/step';
import type { App } from '#/e2e/support/app';
import { inDialog } from '#/e2e/support/dialogs';
import { agree } from '#/e2e/support/login';
import { uploadScreenshots } from '#/e2e/support/orders';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';

const TITLE = /史诗·流光壁垒 双暴击词条/;
const GREETING = '我在主城仓库旁';

/**
 * Limited to the toolbar because the dialog that confirms a receipt has a button of the same name,
 * 确认收货.
 */
const inToolbar = (app: App, name: string) => app.role('toolbar', '订单操作').getByRole('button', { name });

/** The id of the order whose chat is in front. */
async function orderInFront(app: App) {
  // The last route is the screen on top. The cast checks nothing, so call this only while a chat
  // opened with an `orderId` is in front.
  const chat = (await app.routes()).at(-1)?.params as { orderId: string };
  return chat.orderId;
}

/**
 * Goes by way of the order list, so it needs no order id. It takes the first button whose name has
 * 流光壁垒 and, after it, 合计.
 */
async function openNewestOrder(app: App) {
  await app.navigate('Home');
  await app.tab('我的').click();
  await app.text('全部订单').first().click();
  await app
    .button(/流光壁垒.*合计/)
    .first()
    .click();
}

const PURCHASE: Step[] = [
  {
    name: 'start the app',
    // The press opens the app itself, so nothing has to be opened before it.
    shortcut: async () => undefined,
    press: { move: (app) => app.open() },
    goal: (app) => app.tab('消息'),
  },
  {
    name: 'log in',
    async prepare(app) {
      if (await app.field('账号').isHidden()) await app.tab('消息').click();
      const { userName, password } = await app.account('buyer');
      await app.field('账号').fill(userName);
      await app.field('登录密码').fill(password);
      await agree(app);
    },
    press: { control: (app) => app.button('登录') },
    // The tab by itself would prove nothing, since it already shows when the app has started. It
    // must also be the selected one.
    goal: (app) => app.tab(/消息/).and(app.page.locator('[aria-selected=true]')).first(),
    action: loginApi.byUserName,
  },
  {
    name: 'choose the game',
    shortcut: asBuyer,
    async prepare(app) {
      if (await app.role('group', '热门推荐').isHidden()) await app.tab(/我要买/).click();
    },
    press: {
      control: (app) => app.role('group', '热门推荐').getByRole('button', { name: GAMES.flagship.Name }),
    },
    goal: (app) => app.role('radio', '电信一区'),
  },
  {
    name: 'choose the region',
    press: { control: (app) => app.role('radio', '电信一区') },
    goal: (app) => app.role('radio', '剑啸九天'),
  },
  {
    name: 'choose the server',
    press: { control: (app) => app.role('radio', '剑啸九天') },
    goal: (app) => app.button(/剑啸九天/).first(),
  },
  {
    name: 'list the equipment',
    press: { control: (app) => app.tab('装备') },
    goal: (app) => app.text(TITLE),
  },
  {
    name: 'open the goods',
    press: { control: (app) => app.text(TITLE) },
    goal: (app) => app.button('立即购买'),
  },
  {
    name: 'open the confirmation',
    async shortcut(app) {
      await asBuyer(app);
      await app.navigate('GoodsDetail', { ShopNumber: GOODS.sellerEquipment });
    },
    press: { control: (app) => app.button('立即购买') },
    goal: (app) => app.field('收货角色'),
  },
  {
    name: 'place the order',
    // Safe to repeat before a further try: `fill` replaces the text, and `check` leaves a ticked
    // box ticked.
    async prepare(app) {
      await app.field('收货角色').fill('慕容听雪');
      await app.role('checkbox', '同意用户服务协议').check();
    },
    press: { control: orderButton },
    goal: (app) => app.role('radio', '钻石支付'),
    action: createOrderApi.common,
    startsOver: orderButton,
    correction: { change: (app) => app.role('checkbox', /^30天服务期/).check(), due: '92.40' },
    // The order exists by now, so the user pays it from the list of purchases instead of placing a
    // second one.
    async detour(app) {
      await app.navigate('GoodsBuyListController', { initialIndex: 1 });
      await app.button('立即支付').first().click();
    },
  },
  ...paying('pay', {
    goal: (app) => inChat(app, '买家已付款，等待发货'),
    async detour(app) {
      await openNewestOrder(app);
      await app.button('联系客服').click();
    },
  }),
  {
    name: 'write to the seller',
    prepare: (app) => app.field('消息').fill(GREETING),
    press: { control: (app) => app.button('发送') },
    goal: (app) => inChat(app, GREETING),
  },
  {
    name: 'open the shipped order',
    async shortcut(app) {
      await asBuyer(app);
      await app.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.paid));
    },
    async prepare(app) {
      const shipped = inChat(app, '卖家发货完成，等待买家确认收货');
      // On a further try the message may be in the chat already, and then the seller must not ship
      // again. The order is read from the chat because it differs: the one just bought, or
      // ORDERS.paid after the shortcut.
      if (await shipped.isHidden()) await app.act('seller-ships', { order: await orderInFront(app) });
      await shipped.waitFor();
    },
    press: { control: (app) => app.button('订单详情') },
    goal: (app) => inToolbar(app, '确认收货'),
  },
  {
    name: 'choose to confirm',
    press: { control: (app) => inToolbar(app, '确认收货') },
    goal: (app) => app.field('支付密码'),
  },
  {
    name: 'confirm the receipt',
    async prepare(app) {
      await typePayPassword(app);
      await app.role('checkbox', '同意打款给卖家').check();
    },
    press: { control: (app) => inDialog(app, '确认收货') },
    goal: (app) => app.role('heading', '交易成功'),
    action: orderActionsApi.confirmReceipt,
    // The toolbar's button and not the dialog's, as pressing it begins the confirmation from the
    // start.
    startsOver: (app) => inToolbar(app, '确认收货'),
    async detour(app) {
      await inDialog(app, '关闭').click();
      await app.back();
      await app.button('订单详情').click();
    },
  },
];

/** The seller's side of the purchase. */
const DELIVERY: Step[] = [
  {
    name: 'open the paid order',
    shortcut: (app) => app.open({ account: 'seller' }),
    press: { move: (app) => app.navigate('BuyerOrderDetial', { orderId: ORDERS.paid }) },
    goal: (app) => app.button('上传截图'),
  },
  {
    name: 'upload the proof',
    // A further try may find the dialog still open, and then the button behind it is not pressed.
    async prepare(app) {
      if (await app.role('dialog').isHidden()) await app.button('上传截图').click();
    },
    press: { move: (app) => uploadScreenshots(app, 1) },
    // One picture of six, which matches the 1 given to uploadScreenshots.
    goal: (app) => app.text('1/6'),
  },
  {
    name: 'deliver',
    // The step before leaves the upload dialog open. It has to be confirmed before 发货完成 can be
    // pressed on the screen behind it.
    async prepare(app) {
      if (await app.role('dialog').isVisible()) await inDialog(app, '确认上传').click();
    },
    press: { control: (app) => app.button('发货完成') },
    goal: (app) => app.role('heading', '卖家发货完成'),
    action: deliveryApi.deliver,
    async detour(app) {
      await app.navigate('Home');
      await app.navigate('BuyerOrderDetial', { orderId: ORDERS.paid });
    },
  },
];

/**
 * The order of the keys is also the order of STEPS.
 */
export const FLOWS = {
  purchase: PURCHASE,
  delivery: DELIVERY,
  cardPayment: CARD_PAYMENT,
  withdrawal: WITHDRAWAL,
  publication: PUBLICATION,
  ...BARGAINING,
  shipping: SHIPPING,
  application: APPLICATION,
  ...OFFERING,
  help: HELP,
  ...CHANGES,
  ...FACE_CHECKS,
};
export const STEPS = Object.values(FLOWS).flat();

/**
 * Returns the first match, so step names must be unique across all flows. The survey relies on
 * this too, as it names each step's file after the step.
 */
export function stepNamed(name: string) {
  const step = STEPS.find((each) => each.name === name);
  if (!step) throw new Error(`There is no step "${name}".`);
  return step;
}
