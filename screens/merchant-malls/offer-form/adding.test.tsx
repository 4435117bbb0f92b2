/*
 * Drives the three screens for adding an offer through the rendered app, against a sandbox that
 * records the requests. The helpers pick goods, fill in fields and press buttons as a merchant
 * would. Individual answers are overridden, held back, dropped or lost to reach the awkward orders
 * of events. The assertions then look at the visible texts, the current route and the exact
 * requests sent.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { gamesApi } from '#/core/api/game/games';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { mallOffersApi, receivingOffersApi } from '#/core/api/goods/merchantOffers';
import { receiveConfigApi } from '#/core/api/goods/receiveConfig';
import { shopAttributesApi } from '#/core/api/goods/shopAttributes';
import { merchantInfoApi } from '#/core/api/merchant/merchantInfo';
import { openedCategoriesApi } from '#/core/api/merchant/openedCategories';
import { OrderDealType } from '#/core/api/order/codes';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { listenTo } from '#/testing/events';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, expectTexts, fill } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const { flagship, noRoute } = GAMES;
/**
 * Picks that end at this server must send its id as `LastId`.
 */
const SERVER = nodeNamed(flagship, '剑啸九天').Id;
const typeId = (name: string) => goodsTypeNamed(flagship, name).Id;

const open = (route: 'AddReceiveGoods' | 'AddMemberShppingGoods' | 'AddCouponGoods') =>
  renderApp({ account: 'merchant', route });

/**
 * The element is looked up once and pressed repeatedly with no time in between, like a hasty
 * double tap. Time passes only afterwards.
 */
async function press(role: 'button' | 'radio', name: string | RegExp, times = 1) {
  const target = screen.getByRole(role, { name });
  for (let count = 0; count < times; count++) fireEvent.press(target);
  await passTime(1000);
}

/** Chooses what the offer is for, down from the kind of game. */
async function pick(...names: string[]) {
  // A pattern, since the button's name goes on with the chosen route or a prompt.
  await press('button', /^游戏区服/);
  for (const name of ['网络游戏', ...names]) await press('radio', name);
  await press('button', '确定');
}

const pickCoins = () => pick(flagship.Name, '游戏币', '电信一区', '剑啸九天');
/**
 * Pressed twice on purpose: the tests that count requests thereby also prove that a double tap
 * adds one offer.
 */
const add = () => press('button', '确定添加', 2);

// `passTime` moves the clock by hand, so no test waits in real time.
beforeEach(() => jest.useFakeTimers());

test('goods without settings lead to them first, and the offer goes on from there', async () => {
  const app = await open('AddReceiveGoods');
  const added = listenTo('AddReceiveGoods');
  await pick(flagship.Name, '灵石', '上品灵石', '电信一区', '剑啸九天');
  await app.expectRoute('NoReceiveSetting', {
    goodsTypeId: typeId('灵石'),
    goodsTypeId_z: typeId('上品灵石'),
  });

  fill('交易地点1', '主城仓库');
  fill('交易地点2', '新手村');
  fireEvent.press(screen.getByRole('checkbox', { name: '当面' }));
  await press('button', '下一步');
  await app.expectRoute('AddReceiveGoods');
  expectTexts('苍穹剑歌/电信一区/剑啸九天', '上品灵石', '1个=0.0000元');

  fill('收货数量', '9000');
  fill('单价', '7');
  fill('最小收货量', '100');
  // The upper bound is still missing, and the next entry supplies it.
  expect(button('确定添加')).toBeDisabled();
  fill('最大收货量', '5000');
  // 1 / 7 is 0.142857…, which is shown cut to four decimals and not rounded to 0.1429. The request
  // below carries the full quotient.
  expectTexts('1个=0.1428元');
  await add();

  expect(sandbox.calls(receivingOffersApi.add).map(({ body }) => body)).toEqual([
    {
      State: '收货中',
      LastId: SERVER,
      GoodsType: typeId('上品灵石'),
      SinglePrice: 1 / 7,
      TotalNum: 9000,
      MinNum: 100,
      MaxNum: 5000,
      PcOrMove: 'RN',
      SingleCount: '7',
    },
  ]);
  expectTexts('添加成功');
  expect(added).toHaveBeenCalledTimes(1);
  await app.expectRoute('Home');
  const listed = sandbox.world.offers.listed(OrderDealType.Receiving, SERVER, typeId('灵石'));
  expect(listed).toMatchObject([{ unitsPerYuan: 7, tradeWays: ['当面'] }]);
});

test('without the games that are open to the merchant, there is none to pick', async () => {
  // The override has no `times`, so asking again when the picker opens fails too and the list
  // stays empty.
  sandbox.override(openedCategoriesApi.opened, { code: 1, message: '服务繁忙' });
  await open('AddReceiveGoods');
  await press('button', /^游戏区服/);
  await press('radio', '网络游戏');
  expectTexts(' 什么也没找到呢');
});

test('a second pick keeps what was entered, but waits for its own settings and unit', async () => {
  const app = await open('AddReceiveGoods');
  await pickCoins();
  for (const field of ['收货数量', '单价', '最小收货量', '最大收货量']) fill(field, '80');
  expect(button('确定添加')).toBeEnabled();

  // The settings exist this time, so the pick does not lead away. The unit is missing for one
  // request only.
  sandbox.override(receiveConfigApi.exists, { data: { DoesItExist: true } });
  sandbox.override(goodsTypesApi.units, { data: [], times: 1 });
  await pick(noRoute.Name, '灵石', '中品灵石');
  expectTexts('该游戏没有找到可用的游戏币单位!', '1万金=0.0125元');
  expect(screen.getByLabelText('单价')).toHaveDisplayValue('80');
  // The old unit is still on screen, and 1 / 80 gives 0.0125, but the button must not accept a
  // price for it.
  expect(button('确定添加')).toBeDisabled();

  // The merchant picks twice, and the answer about the first pick comes last.
  const release = sandbox.hold(goodsTypesApi.units);
  await pickCoins();
  await pick(noRoute.Name, '灵石', '中品灵石');
  release();
  await settle();
  // The unit is that of the second pick. Had the late answer won, it would read 1万金.
  expectTexts('1个=0.0125元');
  expect(button('确定添加')).toBeEnabled();
  await app.expectRoute('AddReceiveGoods');
});

test('a price without a value is asked for, and none is made up in its place', async () => {
  await open('AddMemberShppingGoods');
  sandbox.override(shopAttributesApi.named, { code: 1, message: '服务繁忙' });
  await pickCoins();
  // The pick itself stays silent about the failed request.
  expect(screen.queryByText('服务繁忙')).toBeNull();
  expect(screen.queryByText('交易方式')).toBeNull();
  // The separators are dropped and the number is capped, so 9,999,999 is sent below.
  fill('库存', '12,345,678');
  fill('单价', '0');
  await add();
  expect(screen.getByLabelText('单价')).toHaveDisplayValue('');
  expect(button('确定添加')).toBeDisabled();
  // The empty price stops the press before the merchant's status is even requested.
  expect(sandbox.calls(merchantInfoApi.get)).toEqual([]);

  fill('单价', '20000');
  // Closed for one request only, so the second `add` finds the shop open and goes through.
  sandbox.override(merchantInfoApi.get, { data: { OpenStatus: 0 }, times: 1 });
  await add();
  expectTexts('您没有商家权限或暂停营业中！');
  await add();
  const [sent, ...others] = sandbox.calls(mallOffersApi.add);
  expect(others).toEqual([]);
  // 1 / 20,000 is 0.00005. There is no `TradeType`: types refused by the service count as none,
  // unlike those lost to a dropped connection.
  expect(sent?.body).toEqual({
    Status: 1,
    MerchantType: 1,
    LastId: SERVER,
    GoodsType: typeId('游戏币'),
    UnitPrice: 0.00005,
    Inventory: 9_999_999,
    SingleCount: 20_000,
  });
});

test('a mall offer names a way to hand over the goods if there are any, even if they are late', async () => {
  const app = await open('AddMemberShppingGoods');
  const release = sandbox.hold(shopAttributesApi.named);
  await pickCoins();
  fill('库存', '600');
  fill('单价', '80');
  // This press has to wait, as the types are still held back.
  await add();
  release();
  await passTime(1000);
  // Once in the toast, and once beneath the button.
  expect(screen.getAllByText('请选择交易方式')).toHaveLength(2);
  expect(sandbox.calls(mallOffersApi.add)).toEqual([]);
  expect(button('确定添加')).toBeDisabled();

  await press('button', '交易方式 请选择');
  await press('radio', '邮寄交易');
  // Picking again clears the chosen type, even for the same goods, so the row asks for one once
  // more.
  await pickCoins();
  await press('button', '交易方式 请选择');
  await press('radio', '拍卖行');
  await add();
  // 102 belongs to the second choice, so nothing of the first is left over.
  expect(sandbox.calls(mallOffersApi.add)).toMatchObject([{ body: { TradeType: 102 } }]);
  await app.expectRoute('Home');
});

test('a mall offer is not added if the ways to hand over its goods have not loaded', async () => {
  await open('AddMemberShppingGoods');
  // Two drops outlast the pick and the first `add`. The second `add` loads the types, but then
  // stops because none is chosen.
  sandbox.override(shopAttributesApi.named, { drop: true, times: 2 });
  await pickCoins();
  fill('库存', '600');
  fill('单价', '80');
  await add();
  expect(screen.queryByText('交易方式')).toBeNull();
  await add();
  expect(button('交易方式 请选择')).toBeOnTheScreen();
  expect(sandbox.calls(mallOffersApi.add)).toEqual([]);
});

test('a price that is corrected while the press waits is not sent as it was', async () => {
  await open('AddMemberShppingGoods');
  sandbox.override(shopAttributesApi.named, { data: {} });
  const release = sandbox.hold(shopAttributesApi.named);
  await pickCoins();
  fill('库存', '600');
  fill('单价', '80');
  await add();
  // The waiting press was made at a price of 80. Sending it now would offer the goods at a price
  // the merchant has already replaced.
  fill('单价', '90');
  release();
  await passTime(1000);
  expect(sandbox.calls(mallOffersApi.add)).toEqual([]);
});

test('coupons without a unit are counted in the usual one', async () => {
  // The first load of the games fails, and opening the picker loads them again.
  sandbox.override(gamesApi.listByShopType, { drop: true, times: 1 });
  const app = await open('AddCouponGoods');
  const added = listenTo('AddCouponGoods');
  sandbox.override(goodsTypesApi.units, { data: [] });
  await pick(flagship.Name, '时长卡', '月卡');
  expect(screen.queryByText(/=0\.0000元/)).toBeNull();
  fill('库存', '30');
  fill('单价', '0.005');
  expectTexts('1万金币=200.0000元');
  // Leaving the field raises 0.005 to 0.01, so the conversion falls from 1 / 0.005 = 200 to 1 /
  // 0.01 = 100.
  fireEvent(screen.getByLabelText('单价'), 'blur');
  expectTexts('1万金币=100.0000元');

  // This state was already selected, so the press clears it and leaves the offer without one.
  await press('radio', '正在出售');
  expect(button('确定添加')).toBeDisabled();
  await press('radio', '商品下架');
  await add();
  // The mall has two codes: "11" when asking about the merchant, and 2 in the offer itself.
  expect(sandbox.calls(merchantInfoApi.get)).toMatchObject([{ query: { MerchantType: '11' } }]);
  expect(sandbox.calls(mallOffersApi.add)).toMatchObject([
    {
      body: { Status: 2, MerchantType: 2, LastId: flagship.Id, GoodsType: typeId('月卡'), SingleCount: 0.01 },
    },
  ]);
  expect(added).toHaveBeenCalledTimes(1);
  await app.expectRoute('Home');
});

test('an offer whose answer was lost is not added again before the merchant has looked', async () => {
  const app = await open('AddMemberShppingGoods');
  const listReloads = listenTo('MemberShoppingMall');
  sandbox.override(shopAttributesApi.named, { data: {} });
  await pickCoins();
  fill('库存', '600');
  fill('单价', '80');
  // The sandbox receives the offer, but the screen never learns the result.
  sandbox.override(mallOffersApi.add, { loseAnswer: true, times: 1 });
  await add();
  // The list is told to reload even though the outcome is unknown.
  expect(listReloads).toHaveBeenCalledTimes(1);

  // Instead of sending the offer again, this press asks the merchant to look first.
  await add();
  expectTexts('商品可能已经添加');
  await press('button', '查看商品');
  await app.expectRoute('Home');
  // The offer may have been added since.
  expect(listReloads).toHaveBeenCalledTimes(2);
  expect(sandbox.calls(mallOffersApi.add)).toHaveLength(1);
});

test('a price is not sent for a unit that the merchant has not seen', async () => {
  await open('AddCouponGoods');
  await pick(flagship.Name, '点券');
  fill('库存', '30');
  fill('单价', '100');
  // The drops outlast the pick and the first `add`, so the unit of the previous goods stays on
  // screen.
  sandbox.override(goodsTypesApi.units, { drop: true, times: 2 });
  await pick(flagship.Name, '时长卡', '月卡');
  await add();
  expectTexts('1点券=0.0100元');
  // This press loads the new unit and shows it, but does not send. Only the next one does, once
  // the merchant has had the chance to see 1张.
  await add();
  expectTexts('1张=0.0100元');
  expect(sandbox.calls(mallOffersApi.add)).toEqual([]);
  await add();
  expect(sandbox.calls(mallOffersApi.add)).toHaveLength(1);
});
