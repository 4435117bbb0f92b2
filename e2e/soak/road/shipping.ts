// A seller ships coins to a merchant, who pays for them.
import { offerOrdersApi } from '#/core/api/order/offerOrders';
import type { Leg } from '#/e2e/soak/road/leg';
import type { App } from '#/e2e/support/app';
import { inDialog } from '#/e2e/support/dialogs';
import { press } from '#/e2e/support/ordering';
import { shippingTo } from '#/e2e/support/shipping';

/** At times it warns first. */
const shipButton = (app: App) =>
  inDialog(app, '重新提交')
    .or(app.button(/^确认出货/))
    .last();

export const SHIPPING: Leg[] = [
  {
    name: 'list the merchants who receive',
    shortcut: (app) => app.open({ account: 'seller' }),
    press: { move: (app) => app.navigate('FastShipping', shippingTo('网通一区', '北国风光')) },
    goal: (app) => app.button('出货').first(),
  },
  {
    name: 'choose a merchant',
    press: { control: (app) => app.button('出货').first() },
    goal: (app) => app.field('出货角色名称'),
  },
  {
    name: 'ship to the merchant',
    async prepare(app) {
      // `isHidden` answers at once without waiting, so a form that is still loading would
      // otherwise be taken for one that failed to load.
      await app.settle();
      // A press asks again for a form that did not load.
      if (await app.field('角色所在地图').isHidden()) await shipButton(app).click();
      // A name in the field means that an earlier attempt has filled in the form. Returning here
      // keeps a repeated preparation from choosing and typing everything again.
      if ((await app.field('出货角色名称').inputValue()) !== '') return;
      await app.field('出货角色名称').fill('慕容听雪');
      await press(app, '邮寄交易', 'radio');
      await press(app, '主城仓库', 'radio');
      await app.field('角色所在地图').fill('主城');
      await app.role('checkbox', '同意用户服务协议').check();
    },
    press: { control: shipButton },
    goal: (app) => app.role('heading', '订单支付成功'),
    deed: offerOrdersApi.ship,
    startsOver: shipButton,
    // Used once the shipping has succeeded but its result page has not come up. It looks for the
    // order in the sale list and opens the first one on the front screen, so the goal is reached
    // without a second shipment.
    async detour(app) {
      await app.navigate('Home');
      await app.navigate('GoodsSaleListController', {});
      await app
        .inFront(app.page.getByTestId(/^order-/))
        .first()
        .click();
    },
  },
];
