// A seller ships coins to a merchant, who pays for them.
import { offerOrdersApi } from '#/core/api/order/offerOrders';
import type { Step } from '#/e2e/soak/flows/step';
import type { App } from '#/e2e/support/app';
import { inDialog } from '#/e2e/support/dialogs';
import { press } from '#/e2e/support/ordering';
import { shippingTo } from '#/e2e/support/shipping';

/** The button that ships: the form's own, or the one in a warning. */
const shipButton = (app: App) =>
  inDialog(app, '重新提交')
    .or(app.button(/^确认出货/))
    .last();

export const SHIPPING: Step[] = [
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
      await app.settle();
      // If the form did not load, a press loads it again.
      if (await app.field('角色所在地图').isHidden()) await shipButton(app).click();
      if ((await app.field('出货角色名称').inputValue()) !== '') return;
      await app.field('出货角色名称').fill('慕容听雪');
      await press(app, '邮寄交易', 'radio');
      await press(app, '主城仓库', 'radio');
      await app.field('角色所在地图').fill('主城');
      await app.role('checkbox', '同意用户服务协议').check();
    },
    press: { control: shipButton },
    goal: (app) => app.role('heading', '订单支付成功'),
    action: offerOrdersApi.ship,
    startsOver: shipButton,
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
