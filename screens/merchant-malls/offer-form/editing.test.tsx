import { fireEvent, screen } from '@testing-library/react-native';
import { mallOffersApi, receivingOffersApi } from '#/core/api/goods/merchantOffers';
import { MerchantType, merchantInfoApi } from '#/core/api/merchant/merchantInfo';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { listenTo } from '#/testing/events';
import { mallItem, receivingItem } from '#/testing/merchantOffers';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const openReceiving = (number: string, change = {}) =>
  renderApp({
    account: 'merchant',
    route: 'EditReceiveGoods',
    params: { item: { ...receivingItem(number), ...change }, MerchantType: MerchantType.Receiving },
  });

const openMall = (number: string, kind: MerchantType, change = {}) =>
  renderApp({
    account: 'merchant',
    route: 'EditGoods',
    params: { item: { ...mallItem(number), ...change }, MerchantType: kind },
  });

test('a refused save says why and keeps the form; then the offer goes back onto the shelf', async () => {
  const app = await openReceiving(OFFERS.receivingOffShelf);
  const changed = listenTo('ReceivingStoreManagement');
  expectTexts('苍穹剑歌/电信一区/剑啸九天', '1万金=0.0103元');
  fill('最小收货量', '30000');
  await press('保存');
  expectTexts('最小收货量不能大于最大收货量');

  fill('最小收货量', '800');
  fill('单价', '0.005');
  await choose('radio', '正在收货');
  await press('保存');
  expect(screen.getByLabelText('单价')).toHaveDisplayValue('0.01');
  fill('单价', '99');
  await press('保存', 2);

  const [, sent, ...others] = sandbox.calls(receivingOffersApi.save);
  expect(others).toEqual([]);
  expect(sent?.body).toEqual({
    Goods: [
      {
        GoodsStatus: 1,
        MaxQuantity: 20_000,
        MinQuantity: 800,
        UnitPrice: '99',
        TotalQuantity: 500_000,
        ShopNumber: OFFERS.receivingOffShelf,
      },
    ],
  });
  expectTexts('编辑成功！');
  // A refusal can mean that the offer has changed elsewhere.
  expect(changed).toHaveBeenCalledTimes(2);
  await app.expectRoute('Home');
});

test('an offer without settings cannot be saved, and leads back to where they are', async () => {
  const app = await openReceiving(OFFERS.receivingWithoutTerms);
  await press('保存');
  expectTexts('请填写收货设置');
  await app.expectRoute('Home');
});

test('a low price that the offer already has is saved as it is, also once its field is left', async () => {
  await openReceiving(OFFERS.receivingOffShelf, {
    SingleUnitPrice: 0,
    UnitPriceByMoney: 0.005,
    UnitPrice: 200,
  });
  expectTexts('1万金=200.0000元');
  fireEvent(screen.getByLabelText('单价'), 'blur');
  await press('保存');
  expect(sandbox.calls(receivingOffersApi.save)).toMatchObject([
    { body: { Goods: [{ UnitPrice: '0.0050' }] } },
  ]);
});

test('a price that nobody touches is saved with all of its decimals', async () => {
  await openReceiving(OFFERS.receivingOffShelf, { SingleUnitPrice: 96.123456 });
  await press('保存');
  expect(sandbox.calls(receivingOffersApi.save)).toMatchObject([
    { body: { Goods: [{ UnitPrice: '96.123456' }] } },
  ]);
});

test('an offer of either mall is saved for its own kind of merchant, unless that one is suspended', async () => {
  const app = await openMall(OFFERS.couponsOffShelf, MerchantType.CouponMall, { IsTrusteeship: true });
  expect(screen.queryByText('交易方式')).toBeNull();
  fill('库存', '');
  expect(button('保存')).toBeDisabled();
  fill('库存', '90');
  sandbox.override(merchantInfoApi.get, { data: { OpenStatus: 0 }, times: 1 });
  await press('保存');
  expectTexts('您没有商家权限或暂停营业中！');
  expect(screen.getByLabelText('库存')).toHaveDisplayValue('90');

  await press('保存');
  expect(sandbox.calls(merchantInfoApi.get).at(-1)).toMatchObject({ query: { MerchantType: '11' } });
  expect(sandbox.calls(mallOffersApi.save).map(({ body }) => body)).toEqual([
    {
      Goods: [
        {
          GoodsStatus: 2,
          UnitPrice: '102.0000',
          Inventory: 90,
          ShopNumber: OFFERS.couponsOffShelf,
          IsTrusteeship: true,
        },
      ],
    },
  ]);
  await app.expectRoute('Home');
});

test('a refusal without a reason of its own shows the service’s message', async () => {
  jest.useFakeTimers();
  const app = await openMall(OFFERS.mallOffShelf, MerchantType.Mall);
  expectTexts('邮寄交易');
  sandbox.override(mallOffersApi.save, { code: 1, message: '服务繁忙，请稍后再试' });
  await press('保存');
  await passTime(200);
  expectTexts('服务繁忙，请稍后再试');
  await app.expectRoute('EditGoods');
});

test('a price that changes after the press is sent only after another press', async () => {
  await openMall(OFFERS.mallOffShelf, MerchantType.Mall);
  const release = sandbox.hold(merchantInfoApi.get);
  await press('保存');
  fill('单价', '8');
  release();
  await settle();
  expect(sandbox.calls(mallOffersApi.save)).toEqual([]);
  await press('保存');
  expect(sandbox.calls(mallOffersApi.save)).toMatchObject([{ body: { Goods: [{ UnitPrice: '8' }] } }]);
});

test('a save whose answer was lost reloads the list, and the form stays for another try', async () => {
  const app = await openReceiving(OFFERS.receivingOffShelf);
  const changed = listenTo('ReceivingStoreManagement');
  sandbox.override(receivingOffersApi.save, { loseAnswer: true });
  await press('保存');
  expect(changed).toHaveBeenCalledTimes(1);
  await app.expectRoute('EditReceiveGoods');
});
