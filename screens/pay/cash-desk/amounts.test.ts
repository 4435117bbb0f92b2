import { PayType, type PayTypeOption } from '#/core/api/newpay/cashier';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import {
  combinedSelection,
  foldOf,
  initialSelection,
  OWN_FUNDS,
  type PayInfo,
  preparePayInfo,
  quoteOf,
  rowFigures,
} from './amounts';
import { buildRequest, formatFault } from './submission';

const { Alipay, HuabeiInstalments, WeChat, BankCard } = PayType;
const row = (type: number, FeeRate = 0, PayMaxMoney = 5000): PayTypeOption => ({
  Id: `id${type}`,
  PayType: type,
  FeeRate,
  PayMaxMoney,
  FeeRemark: '手续费说明',
});
const UserCoupon = { CouponIsShow: true, CouponSpendMoney: '50', CouponSaveMoney: 5, CouponType: 1 };
const bill = (TotalPayMoney: number, LeftMoney: number, ...PayTypes: PayTypeOption[]): PayInfo => ({
  TotalPayMoney,
  LeftMoney,
  PayTypes,
  UserCoupon,
});
const OVER = { enabled: false, remark: expect.stringContaining('然后使用钻石支付') };

test.each([
  ['a fee', 100, row(Alipay, 0.006), false, { total: '100.60', remark: '手续费说明', enabled: true }],
  ['half a cent of fee', 1, row(Alipay, 0.005), false, { total: '1.01' }],
  ['no fee', 100, row(Alipay), false, { total: '100.00', remark: '', saving: undefined }],
  ['a fee that crosses the limit', 100, row(Alipay, 0.01, 100), false, OVER],
  ['exactly the limit', 19.9, row(Alipay, 0.1, 21.89), false, { enabled: true }],
  [
    'a fee on the rest',
    100,
    row(Alipay, 0.01),
    true,
    { otherPart: '70.70', buttonText: '组合共支付¥ 100.70' },
  ],
  [
    'a card, free and with the coupon',
    80,
    row(BankCard, 0.01),
    false,
    { total: '75.00', saving: 5, remark: '' },
  ],
  ['a card below the coupon', 40, row(BankCard), false, { total: '40.00', saving: undefined }],
  ['a card over its limit', 80, row(BankCard, 0, 79), false, { ...OVER, total: '80.00' }],
  ['a combined card, without the coupon', 80, row(BankCard), true, { total: '80.00', otherPart: '50.00' }],
])('the quote of %s', (_, total, option, combined, expected) => {
  expect(quoteOf(bill(total, 30, option), { payType: option.PayType, combined })).toMatchObject(expected);
});

test('without own funds the smallest offered code is selected; an answer without an amount is none', () => {
  const info = preparePayInfo(bill(100, 0, row(BankCard), row(6), row(WeChat), row(7)));
  expect(info?.PayTypes.map((each) => each.PayType)).toEqual([BankCard, WeChat]);
  expect(info && initialSelection(info).payType).toBe(WeChat);
  expect(initialSelection(bill(100, 1, row(Alipay))).payType).toBe(OWN_FUNDS);
  expect(preparePayInfo(bill(100, -5, row(Alipay)))?.LeftMoney).toBe(0);
  expect(combinedSelection(bill(100, 1))).toBeUndefined();
  expect(preparePayInfo(JSON.parse('{"LeftMoney":500}'))).toBeUndefined();
});

test.each([
  [[1, 4, 8], true, true],
  [[1, 4], true, true],
  [[1, 8], true, false],
  [[4, 8], false, false],
])('the types %j are folded: %s, and offer more: %s', (types, folded, offersMore) => {
  const info = bill(100, 0, ...types.map((type) => row(type)));
  expect(foldOf(info, false, { payType: OWN_FUNDS, combined: false })).toEqual({ folded, offersMore });
});

test("a row's figures follow what it carries", () => {
  const info = bill(300, 30);
  expect(rowFigures(info, row(HuabeiInstalments, 0.05), false)).toMatchObject({
    fee: '15.00',
    instalment: '105.00',
  });
  expect(rowFigures(info, row(HuabeiInstalments, 0.05), true)).toMatchObject({
    fee: '13.50',
    instalment: '94.50',
  });
  expect(rowFigures(info, row(Alipay, 0, 300), false).isOverLimit).toBe(false);
  expect(rowFigures(info, row(Alipay, 0, 270), true).isOverLimit).toBe(true);
  expect(rowFigures(info, row(BankCard, 0, 270), true).isOverLimit).toBe(false);
});

test('a payment request carries only the fields of its way to pay', () => {
  const info = bill(100, 30, row(WeChat), row(BankCard));
  const proof = { way: VerifyWay.Phone, text: '123456' };
  const payment = (payType: number, combined = false) => ({
    orderId: 'ZF1',
    info,
    hasWeChatScene: true,
    selection: { payType, combined },
  });

  expect(buildRequest(payment(OWN_FUNDS), proof)).toEqual({
    VerifyCode: '123456',
    Purpose: '支付_交易平台_全部_支付订单',
    SendWay: 1,
    BankCode: '',
    IsWap: 'false',
    PayTypeId: '',
    OrderId: 'ZF1',
    PayScene: 3,
  });
  expect(buildRequest(payment(WeChat))).toMatchObject({
    VerifyCode: '',
    SendWay: '0',
    PayScene: 1,
    PayTypeId: 'id4',
  });
  expect(buildRequest({ ...payment(WeChat), hasWeChatScene: false }).PayScene).toBe(3);
  expect(buildRequest(payment(BankCard))).not.toHaveProperty('BindCardId');
  expect(buildRequest(payment(BankCard, true), proof)).toMatchObject({
    PayAccountMoney: 30,
    IsBindCard: true,
    BindCardId: '',
    CouponMoney: 5,
  });
  expect(buildRequest({ ...payment(BankCard), card: { Id: 'KJ1' } }, proof)).toMatchObject({
    IsBindCard: false,
    BindCardId: 'KJ1',
  });
});

test.each([
  [VerifyWay.PayPassword, '12345', '支付密码格式错误'],
  [VerifyWay.PayPassword, 'x'.repeat(20), undefined],
  [VerifyWay.PayPassword, 'x'.repeat(21), '支付密码格式错误'],
  [VerifyWay.Email, '12345a', '验证码格式错误'],
  [VerifyWay.None, '123456', undefined],
])('way %s with "%s" gives %s', (way, text, fault) => expect(formatFault({ way, text })).toBe(fault));
