// Flows in which money leaves the user's bank card or balance.
import { cashierApi } from '#/core/api/newpay/cashier';
import { withdrawApi } from '#/core/api/newpay/withdraw';
import { asBuyer, inChat, type Step, typePayPassword } from '#/e2e/soak/flows/step';
import type { App } from '#/e2e/support/app';
import { press } from '#/e2e/support/ordering';
import { cashierParams } from '#/e2e/support/payments';

/** This card's bank decides late, so it would not refuse a second charge. */
const chooseCard = (app: App) => press(app, /^工商银行/, 'radio');

/** Opens the last pay order's cashier again, once the result page has replaced it. */
async function returnToCashier(app: App) {
  // Takes the order id from the latest `payInfo` request, so a cashier must have been opened
  // earlier in the same run.
  const lastCall = (await app.calls(cashierApi.payInfo)).at(-1);
  await app.navigate('CashDesk', { orderId: String(lastCall?.query.OrderId) });
  await chooseCard(app);
}

export const CARD_PAYMENT: Step[] = [
  {
    name: 'choose to pay by card',
    async shortcut(app) {
      await app.open({ account: 'merchant' });
      // The cashier's parameters are made for the same account that the app was opened with.
      await app.navigate('CashDesk', await cashierParams(app, { account: 'merchant' }));
    },
    prepare: chooseCard,
    press: { control: (app) => app.button('立即支付') },
    goal: (app) => app.field('支付密码'),
  },
  {
    name: 'pay by card',
    // Handles three starting points. If the password field shows, it is just filled in. If only
    // the cashier is in front, 立即支付 is pressed first. If that button is hidden too, the cashier is
    // opened again and the card chosen anew before the press.
    async prepare(app) {
      if (await app.field('支付密码').isHidden()) {
        if (await app.button('立即支付').isHidden()) await returnToCashier(app);
        await press(app, '立即支付');
      }
      await typePayPassword(app);
    },
    press: { control: (app) => app.button('确定') },
    goal: (app) => inChat(app, '买家已付款，等待发货'),
    action: cashierApi.chargeCard,
    startsOver: (app) => app.button('立即支付'),
  },
];

/**
 * Typed in as 400, and looked for in the balance record as -400.00, so the last goal below has to
 * change with it.
 */
const AMOUNT = '400';

export const WITHDRAWAL: Step[] = [
  {
    name: 'open the withdrawal',
    shortcut: asBuyer,
    // On a first try the withdrawal screen is not open yet, so the button is hidden and this
    // returns at once. It matters on a further try, when the screen may have opened without a card
    // chosen.
    async prepare(app) {
      const missingCard = app.button('提现至 请选择银行卡');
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
      // A failed try may have closed the password dialog or left the form altogether, so the
      // amount is entered again before the dialog is reopened.
      if (await app.field('支付密码').isHidden()) {
        if (await app.field('提现金额').isHidden()) await app.navigate('CashWithdrawal');
        await app.field('提现金额').fill(AMOUNT);
        await press(app, '确定提现');
      }
      await typePayPassword(app);
    },
    press: { control: (app) => app.button('确定') },
    // Two texts count as success: the message after the request, and the entry in the balance
    // record, which is where the detour leads.
    goal: (app) => app.text(/^您的提现申请已提交！$|^-400\.00$/),
    action: withdrawApi.add,
    startsOver: (app) => app.button('确定提现'),
    detour: (app) => app.navigate('BalanceRecord'),
  },
];
