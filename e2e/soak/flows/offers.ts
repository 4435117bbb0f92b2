// A merchant adds an offer of each kind, puts one on the shelf, takes it off, and changes its price.
import { mallOffersApi, receivingOffersApi } from '#/core/api/goods/merchantOffers';
import type { Endpoint } from '#/core/api/service';
import type { Step } from '#/e2e/soak/flows/step';
import type { App } from '#/e2e/support/app';
import { inDialog } from '#/e2e/support/dialogs';
import { fillIn, offerRow, SERVER } from '#/e2e/support/merchantOffers';
import { pick } from '#/e2e/support/pickers';
import { OFFERS } from '#/sandbox/world/goods/offers';

/**
 * What differs between the lists of offers. `offering` turns one of these into a complete flow, so
 * a new kind needs only another value of this type.
 */
interface Kind {
  /** The route of the list with the merchant's offers. */
  list: 'ReceivingStoreManagement' | 'MemberShoppingMall' | 'CouponShoppingMall';
  /**
   * `onShelf` here is the request, while the `onShelf` below is the label that a row shows
   * afterwards.
   */
  api: Record<'add' | 'onShelf' | 'offShelf' | 'save', Endpoint>;
  onShelf: '正在收货' | '正在出售';
  /** The number of an offer that is off the shelf. */
  offer: string;
  /** What a new offer is for: the options to choose in the picker. */
  goods: string[];
  unit: string;
  /**
   * Keyed by the labels of the form's fields, because the entries go to `fillIn` together with the
   * price.
   */
  quantities: Record<string, string>;
}

/**
 * The new offer is found in the list by this price and its unit, such as 87.6543万金, so no other
 * offer should have the same price.
 */
const PRICE = '87.6543';
const CHANGED_PRICE = '91.2345';

/**
 * If both the dialog's button and the form's are there, `last` takes the one that comes later in
 * the page.
 */
const pickButton = (app: App) =>
  inDialog(app, '确定')
    .or(app.button(/^游戏区服/))
    .last();

/** The button that adds: the form's own, or the one in a warning. */
const addButton = (app: App) => inDialog(app, '重新添加').or(app.button('确定添加')).last();

/**
 * The first three steps add a new offer. The others work on the existing one with the id `offer`,
 * so they do not depend on the first three having run.
 */
function offering(name: string, { list, api, onShelf, offer, goods, unit, quantities }: Kind): Step[] {
  const row = (app: App) => app.inFront(app.page.getByTestId(`offer-${offer}`));
  const inRow = (label: string) => (app: App) => row(app).getByRole('button', { name: label, exact: true });
  // Matches the whole text, so a label that is merely part of a longer one does not count.
  const rowShows = (text: string | RegExp) => (app: App) => row(app).getByText(text, { exact: true });

  async function openList(app: App) {
    await app.open({ account: 'merchant' });
    await app.navigate(list);
  }

  // Keeps the session, unlike `openList`, which opens the app anew. It leaves for Home first and
  // then navigates to the list again.
  async function reopenList(app: App) {
    await app.navigate('Home');
    await app.navigate(list);
  }

  return [
    {
      name: `open the form of a new ${name} offer`,
      shortcut: openList,
      press: { control: (app) => app.button('添加') },
      goal: (app) => app.button(/^游戏区服/),
    },
    {
      name: `choose what a new ${name} offer is for`,
      async prepare(app) {
        // An open dialog means that the options were picked in an earlier try, and only the press
        // is left.
        if (await inDialog(app, '确定').isVisible()) return;
        await app.button(/^游戏区服/).click();
        await pick(app, '网络游戏', '苍穹剑歌', ...goods);
      },
      press: { control: pickButton },
      goal: (app) => app.field('单价'),
    },
    {
      name: `add a ${name} offer`,
      async prepare(app) {
        // An empty price marks a form that is not filled in yet. For coupons this enters 库存 500
        // and 单价 87.6543.
        if ((await app.field('单价').inputValue()) === '') await fillIn(app, { ...quantities, 单价: PRICE });
        // Hidden when a way of trading is chosen already, or when the form does not ask for one.
        if (await app.button('交易方式 请选择').isHidden()) return;
        await app.button('交易方式 请选择').click();
        await app.role('radio', '邮寄交易').click();
      },
      press: { control: addButton },
      goal: (app) => offerRow(app, `${PRICE}${unit}`).text(onShelf),
      action: api.add,
      startsOver: addButton,
      async detour(app) {
        // A dialog may offer the way to the offer itself. Otherwise the list is opened again.
        if (await inDialog(app, '查看商品').isVisible()) return inDialog(app, '查看商品').click();
        await reopenList(app);
      },
    },
    {
      name: `put a ${name} offer on the shelf`,
      shortcut: openList,
      press: { control: inRow('上架') },
      goal: rowShows(onShelf),
      action: api.onShelf,
    },
    {
      name: `take a ${name} offer off the shelf`,
      press: { control: inRow('下架') },
      goal: rowShows('商品下架'),
      action: api.offShelf,
    },
    {
      name: `open the form of a ${name} offer`,
      shortcut: openList,
      press: { control: inRow('编辑') },
      goal: (app) => app.field('单价'),
    },
    {
      name: `change a ${name} offer`,
      prepare: (app) => app.field('单价').fill(CHANGED_PRICE),
      press: { control: (app) => app.button('保存') },
      goal: rowShows(`1元=${CHANGED_PRICE}${unit}`),
      action: api.save,
      detour: reopenList,
    },
  ];
}

/**
 * The names given to `offering` become part of the step names, so they must differ. The mall and
 * the coupons share their requests but not their list, goods or unit.
 */
export const OFFERING = {
  receiving: offering('receiving', {
    list: 'ReceivingStoreManagement',
    api: receivingOffersApi,
    onShelf: '正在收货',
    offer: OFFERS.receivingOffShelf,
    goods: ['游戏币', ...SERVER],
    unit: '万金',
    quantities: { 收货数量: '9000', 最小收货量: '10', 最大收货量: '500' },
  }),
  mall: offering('mall', {
    list: 'MemberShoppingMall',
    api: mallOffersApi,
    onShelf: '正在出售',
    offer: OFFERS.mallOffShelf,
    goods: ['游戏币', ...SERVER],
    unit: '万金',
    quantities: { 库存: '8000' },
  }),
  coupons: offering('coupon', {
    list: 'CouponShoppingMall',
    api: mallOffersApi,
    onShelf: '正在出售',
    offer: OFFERS.couponsOffShelf,
    goods: ['点券'],
    unit: '点券',
    quantities: { 库存: '500' },
  }),
};
