// A buyer asks for a lower price, pays it in advance, and may withdraw the request. A seller agrees or refuses.
import { createOrderApi } from '#/core/api/order/createOrder';
import { priceReductionsApi } from '#/core/api/order/priceReductions';
import type { Endpoint } from '#/core/api/service';
import { asBuyer, orderButton, paying, type Step } from '#/e2e/soak/flows/step';
import type { App } from '#/e2e/support/app';
import { bidOf, NEW_BID } from '#/e2e/support/bids';
import { inDialog } from '#/e2e/support/dialogs';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { BIDS } from '#/sandbox/world/orders/bidSeeds';

/**
 * Opens the form, places the bid and pays it. The payment steps must directly follow the step with
 * the `correction`, because the test that goes back to correct it takes the next steps of the list
 * to pay.
 */
const BID: Step[] = [
  {
    name: 'open the bid',
    shortcut: asBuyer,
    press: {
      // Go Home first: a confirmation that is already open would only come to the front.
      async move(app) {
        await app.navigate('Home');
        await app.navigate('OrdinaryOrderSure', {
          shopNumber: GOODS.equipment,
          goodsVersion: 1,
          isReduction: true,
        });
      },
    },
    // The form counts as open once the field for the receiving role is there.
    goal: (app) => app.field('收货角色'),
  },
  {
    name: 'place the bid',
    // Fills in the whole form, so the step can also start from an empty one.
    async prepare(app) {
      await app.field('收货角色').fill('慕容听雪');
      await app.field('您的出价').fill('230.5');
      await app.role('checkbox', '同意用户服务协议').check();
    },
    press: { control: orderButton },
    goal: (app) => app.role('radio', '钻石支付'),
    action: createOrderApi.bid,
    startsOver: orderButton,
    correction: { change: (app) => app.field('您的出价').fill('240'), due: '240.00' },
    // Another way to the cashier: the new bid in the buyer's list has its own pay button.
    async detour(app) {
      await app.navigate('BuyerPriceReductionContainer');
      await bidOf(app, NEW_BID).button('立即支付').click();
    },
  },
  ...paying('pay the bid', {
    // The bid's card proves the payment, so the goal can be checked from the list that the detour
    // opens.
    goal: (app) => bidOf(app, NEW_BID).card.getByText('待确认'),
    detour: (app) => app.navigate('BuyerPriceReductionContainer'),
  }),
];

/** What one party can do about a bid in the list. A dialog asks for confirmation first. */
interface Answer {
  /**
   * Decides both who logs in and which of the two lists is opened.
   */
  account: 'buyer' | 'seller';
  bid: { id: string };
  /** The button on the bid's card, and the one that confirms in the dialog. */
  choose: string;
  confirm: string;
  /**
   * The request that must be made once, however often the buttons are pressed.
   */
  action: Endpoint;
  /** What the card shows from then on. */
  done: string;
}

/**
 * Turns an answer into two steps, one that opens the dialog and one that confirms in it. Both find
 * the bid by its id, so other cards in the list do not interfere.
 */
function answering(name: string, { account, bid, choose, confirm, action, done }: Answer): Step[] {
  const chooseButton = (app: App) => bidOf(app, bid.id).button(choose);
  return [
    {
      name: `choose to ${name}`,
      // Lets a run begin here, without the steps that lead to the list.
      async shortcut(app) {
        await app.open({ account });
        await app.navigate(LISTS[account], {});
      },
      press: { control: chooseButton },
      goal: (app) => inDialog(app, confirm),
    },
    {
      name,
      // Reopens the dialog if it is not showing, for instance after the user has gone back. The
      // press then accepts either the confirming button or the one on the card.
      async prepare(app) {
        if (await inDialog(app, confirm).isHidden()) await chooseButton(app).click();
      },
      press: { control: (app) => inDialog(app, confirm).or(chooseButton(app)).last() },
      // An exact match keeps a longer text that merely contains these words from counting as the
      // result.
      goal: (app) => bidOf(app, bid.id).card.getByText(done, { exact: true }),
      action,
      startsOver: chooseButton,
    },
  ];
}

/**
 * Read when a shortcut runs, not when the steps are built.
 */
const LISTS = {
  buyer: 'BuyerPriceReductionContainer',
  seller: 'SellerPriceReductionContainer',
} as const;

export const BARGAINING = {
  bid: BID,
  agreement: [
    {
      name: 'open the bids received',
      // The agreement starts from the app's opening screen, so that the way into the list is
      // walked as well.
      shortcut: (app) => app.open({ account: 'seller' }),
      press: { move: (app) => app.navigate(LISTS.seller, {}) },
      goal: (app) => bidOf(app, BIDS.equipment.id).button('同意降价'),
    },
    ...answering('agree to the bid', {
      account: 'seller',
      bid: BIDS.equipment,
      choose: '同意降价',
      confirm: '同意',
      action: priceReductionsApi.accept,
      done: '查看订单',
    }),
  ],
  refusal: answering('refuse the bid', {
    account: 'seller',
    bid: BIDS.equipment,
    choose: '拒绝降价',
    confirm: '拒绝',
    action: priceReductionsApi.reject,
    done: '降价失败',
  }),
  recall: answering('recall the bid', {
    account: 'buyer',
    bid: BIDS.equipment,
    choose: '我要撤销',
    confirm: '确定',
    action: priceReductionsApi.recall,
    done: '买家撤销',
  }),
  cancelling: answering('cancel the bid', {
    account: 'buyer',
    bid: BIDS.unpaid,
    choose: '取消交易',
    confirm: '确定',
    action: priceReductionsApi.cancel,
    done: '降价失败',
  }),
} satisfies Record<string, Step[]>;
