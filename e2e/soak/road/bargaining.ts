// A buyer asks for a lower price and pays it in advance; a seller agrees.
import { cashierApi } from '#/core/api/newpay/cashier';
import { createOrderApi } from '#/core/api/order/createOrder';
import { priceReductionsApi } from '#/core/api/order/priceReductions';
import { asBuyer, inDialog, type Leg, typePayPassword } from '#/e2e/soak/road/leg';
import { bidOf, NEW_BID } from '#/e2e/support/bids';
import { press } from '#/e2e/support/ordering';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { BIDS } from '#/sandbox/world/orders/bidSeeds';

/**
 * Each goal is what the next leg needs on screen: the price field that is then filled in, the
 * payment choice shown before 立即支付 is pressed, the password field that is then typed into.
 */
const BID: Leg[] = [
  {
    name: 'open the bid',
    shortcut: asBuyer,
    press: {
      move: (app) =>
        app.navigate('OrdinaryOrderSure', {
          shopNumber: GOODS.equipment,
          goodsVersion: 1,
          isReduction: true,
        }),
    },
    goal: (app) => app.field('您的出价'),
  },
  {
    name: 'place the bid',
    // `fill` replaces what a field holds and `check` leaves a ticked box ticked, so preparing
    // twice gives the same form.
    async prepare(app) {
      await app.field('收货角色').fill('慕容听雪');
      await app.field('您的出价').fill('230.5');
      await app.role('checkbox', '同意用户服务协议').check();
    },
    press: { control: (app) => app.button(/^确认订单/) },
    goal: (app) => app.role('radio', '钻石支付'),
    deed: createOrderApi.bid,
  },
  {
    name: 'choose to pay the bid',
    press: { control: (app) => app.button('立即支付') },
    goal: (app) => app.field('支付密码'),
  },
  {
    name: 'pay the bid',
    async prepare(app) {
      // The previous leg normally leaves the password field open. Pressing 立即支付 only when it is
      // hidden lets this leg also start from the closed state.
      if (await app.field('支付密码').isHidden()) await press(app, '立即支付');
      await typePayPassword(app);
    },
    press: { control: (app) => app.button('确定') },
    goal: (app) => bidOf(app, NEW_BID).card.getByText('待确认'),
    deed: cashierApi.submit,
    startsOver: (app) => app.button('立即支付'),
    detour: (app) => app.navigate('BuyerPriceReductionContainer'),
  },
];

/**
 * Takes a button's name and returns a function of the app, so that one lookup on the card of
 * `BIDS.equipment` can serve as goal, control and `startsOver` alike.
 */
const received =
  (name: string): Leg['goal'] =>
  (app) =>
    bidOf(app, BIDS.equipment.id).button(name);

const AGREEMENT: Leg[] = [
  {
    name: 'open the bids received',
    shortcut: (app) => app.open({ account: 'seller' }),
    press: { move: (app) => app.navigate('SellerPriceReductionContainer', {}) },
    goal: received('同意降价'),
  },
  {
    name: 'choose to agree',
    press: { control: received('同意降价') },
    goal: (app) => inDialog(app, '同意'),
  },
  {
    name: 'agree to the bid',
    async prepare(app) {
      // The confirming 同意 is in a dialog that the card's 同意降价 opens, so that button is clicked
      // first if the dialog is not showing.
      if (await inDialog(app, '同意').isHidden()) await received('同意降价')(app).click();
    },
    press: { control: (app) => inDialog(app, '同意').or(received('同意降价')(app)).last() },
    goal: received('查看订单'),
    deed: priceReductionsApi.accept,
    startsOver: received('同意降价'),
  },
];

export const BARGAINING = { bid: BID, agreement: AGREEMENT };
