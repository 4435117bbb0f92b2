// Roads beside the purchase, on which money leaves.
import { cashierApi } from '#/core/api/newpay/cashier';
import { withdrawApi } from '#/core/api/newpay/withdraw';
import { asBuyer, inChat, type Leg, typePayPassword } from '#/e2e/soak/road/leg';
import type { App } from '#/e2e/support/app';
import { press } from '#/e2e/support/ordering';
import { cashierParams } from '#/e2e/support/payments';

/** Its bank takes its time, so a second charge would not be refused. */
const chooseCard = (app: App) => press(app, /^工商银行/, 'radio');

/** From the order, once the result page has taken the place of its cashier. */
async function returnToCashier(app: App) {
  // The latest pay-info request still names the order, although the cashier that asked for it is
  // gone. This works only after a cashier has been opened in this run. Without one, `asked` is
  // undefined and the id becomes the text "undefined".
  const asked = (await app.calls(cashierApi.payInfo)).at(-1);
  await app.navigate('CashDesk', { orderId: String(asked?.query.OrderId) });
  await chooseCard(app);
}

export const CARD_PAYMENT: Leg[] = [
  {
    name: 'choose to pay by card',
    // Opens a cashier directly as the merchant, so this road needs none of the purchase's steps.
    async shortcut(app) {
      await app.open({ account: 'merchant' });
      await app.navigate('CashDesk', await cashierParams(app, { account: 'merchant' }));
    },
    prepare: chooseCard,
    press: { control: (app) => app.button('立即支付') },
    goal: (app) => app.field('支付密码'),
  },
  {
    name: 'pay by card',
    async prepare(app) {
      // Three starts are possible. With the password field open, only the typing is left. With the
      // cashier still showing, its pay button reopens the field. With neither, the cashier is
      // opened anew and the card chosen again, since a fresh cashier has no memory of the first
      // choice that this code could rely on.
      if (await app.field('支付密码').isHidden()) {
        if (await app.button('立即支付').isHidden()) await returnToCashier(app);
        await press(app, '立即支付');
      }
      await typePayPassword(app);
    },
    press: { control: (app) => app.button('确定') },
    goal: (app) => inChat(app, '买家已付款，等待发货'),
    deed: cashierApi.chargeCard,
    startsOver: (app) => app.button('立即支付'),
  },
];

const AMOUNT = '400';

export const WITHDRAWAL: Leg[] = [
  {
    name: 'open the withdrawal',
    shortcut: asBuyer,
    async prepare(app) {
      const missingCard = app.button('提现至 请选择银行卡');
      // Once a card is chosen this button is hidden, so a repeated preparation changes nothing.
      if (await missingCard.isHidden()) return;
      await missingCard.click();
      await app.role('dialog').getByText('尾号3308').click();
    },
    press: { move: (app) => app.navigate('CashWithdrawal') },
    goal: (app) => app.text('尾号3308'),
  },
  {
    name: 'choose to withdraw',
    prepare: (app) => app.field('提现金额').fill(AMOUNT),
    press: { control: (app) => app.button('确定提现') },
    goal: (app) => app.field('支付密码'),
  },
  {
    name: 'withdraw',
    async prepare(app) {
      if (await app.field('支付密码').isHidden()) {
        if (await app.field('提现金额').isHidden()) await app.navigate('CashWithdrawal');
        await app.field('提现金额').fill(AMOUNT);
        await press(app, '确定提现');
      }
      await typePayPassword(app);
    },
    press: { control: (app) => app.button('确定') },
    // Either text proves the withdrawal: the notice after the press, or the entry in the balance
    // record that the detour opens. The second is AMOUNT with a minus sign and two decimals, so
    // 400 must read -400.00 and both must change together.
    goal: (app) => app.text(/^您的提现申请已提交！$|^-400\.00$/),
    deed: withdrawApi.add,
    startsOver: (app) => app.button('确定提现'),
    detour: (app) => app.navigate('BalanceRecord'),
  },
];
