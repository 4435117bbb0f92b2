import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { OrderDealType } from '#/core/api/order/codes';
import { type Act, act, type Field, type Input } from '#/sandbox/acts/act';
import { pictures } from '#/sandbox/art/pictures';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { gameOf, goodsTypeNamed, serversOf } from '#/sandbox/world/catalogue/lookups';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import type { World } from '#/sandbox/world/world';

/** A screen for the caller to open: the desk and the tests can steer the app, the sandbox cannot. */
export interface Opening {
  route: string;
  params?: object;
  /** The account to log in as, which has something to see on the screen. Missing if the screen needs no login. */
  account?: string;
}

interface UnlinkedScreen<Fields extends Record<string, Field>> extends Opening {
  label: string;
  fields?: Fields;
  /** Returns the `params` if they depend on a field, or if something must be there first. */
  prepare?: (world: World, input: Input<Fields>) => object;
}

const unlinked = <Fields extends Record<string, Field>>({
  label,
  fields,
  prepare,
  ...opening
}: UnlinkedScreen<Fields>): Act =>
  act({
    name: `open-${opening.route}`,
    group: 'Screens without a way in',
    label,
    fields,
    run: (input, world): { opening: Opening } => ({
      opening: prepare ? { ...opening, params: prepare(world, input) } : opening,
    }),
  });

/** One game for each way in which the platform treats accounts. */
const ACCOUNTS = {
  [GAMES.flagship.Id]: "The seller's own pictures",
  [GAMES.crossServer.Id]: 'Every kind of row',
  [GAMES.mobileFlagship.Id]: 'Official pictures, by a scan',
  [GAMES.lowerCaseInitials.Id]: 'Official pictures, by a login',
  [GAMES.longName.Id]: 'Official pictures, by a login on a page',
};

const EDITED = 'edited';

const accountField: Field = {
  label: 'Account to sell',
  options: () => [
    ...Object.entries(ACCOUNTS).map(([value, label]) => ({ value, label })),
    { value: EDITED, label: 'One on sale, to edit' },
  ],
};

function accountToSell(chosen: string) {
  const game = gameOf(chosen) ?? GAMES.flagship;
  return {
    dealType: OrderDealType.Account,
    gameId: game.Id,
    lastId: serversOf(game)[0]?.Id,
    goodsTypeId: goodsTypeNamed(game, GoodsTypeProperty.Account).Id,
    goodsTypeProperty: GoodsTypeProperty.Account,
    ...(chosen === EDITED && { isEdit: true, shopNo: GOODS.account }),
  };
}

/** The screens of the app that no other screen opens, so that people can try them. The app's route table marks them. */
export const unlinkedScreens = [
  unlinked({
    route: 'PublishAccountEquipmentFirstPage',
    label: 'Sell an account, in three steps',
    account: 'seller',
    fields: { goods: accountField },
    prepare: (_, { goods }) => ({ info: accountToSell(goods) }),
  }),
  unlinked({
    route: 'PublishGameAccount',
    label: 'Check an account on one page, which publishes nothing',
    account: 'seller',
    fields: { goods: accountField },
    prepare: (_, { goods }) => accountToSell(goods),
  }),
  unlinked({
    route: 'ShippingOrderSure',
    label: 'Sell coins to a merchant, on a page',
    account: 'seller',
    params: { shopNumber: OFFERS.receivingTenWays, goodsNum: 20_000 },
  }),
  unlinked({
    route: 'GoodsList',
    label: 'The earlier list of goods',
    params: { gameId: GAMES.flagship.Id, name: GAMES.flagship.Name },
  }),
  unlinked({
    route: 'SimilarShops',
    label: "A seller's other goods",
    account: 'buyer',
    params: { shopNumber: GOODS.account, name: '剑心不改', dellNum: 460, img: pictures.avatar('seller') },
  }),
  unlinked({ route: 'ProductInquiryList', label: 'Questions about goods', account: 'buyer' }),
  unlinked({
    route: 'GoodsBuyListNew',
    label: 'The earlier list of purchases',
    account: 'buyer',
    params: {},
  }),
  unlinked({ route: 'GoodsSaleListNew', label: 'The earlier list of sales', account: 'seller', params: {} }),
  unlinked({
    route: 'GoodsPublishListNew',
    label: 'The earlier list of published goods',
    account: 'seller',
    params: {},
  }),
  unlinked({
    route: 'WebShowImage',
    label: 'The certificate of a trade',
    account: 'buyer',
    prepare({ orders, clock }) {
      const order = orders.get(ORDERS.completed);
      if (order) order.certifiedAt ??= clock.stamp();
      return { orderId: ORDERS.completed };
    },
  }),
  unlinked({ route: 'FindPasswordFirst', label: 'Recover a password by account name' }),
  unlinked({ route: 'ShowBindBanKResult', label: 'A bank card that could not be added', account: 'buyer' }),
];
