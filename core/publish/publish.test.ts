/*
 * Covers the rules between what a seller enters and what is stored: trade hours, bounds of
 * amounts, income, the account for the money, and how a draft starts. The later tests share one
 * configuration, `SHOP`, and build a new draft or one from the stored goods on it. Attribute
 * values are matched to their fields by row, so the order of `ATTRIBUTES` decides the order of the
 * expected lists.
 */
import {
  type AttrFormField,
  DepositRule,
  type EditShop,
  type PublishShop,
} from '#/core/api/goods/publishing';
import { submittedAttribute } from '#/core/publish/attributes';
import { coinTitle, settledPrice, settledQuantity } from './amounts';
import { editedDraft, FundArrival, newDraft } from './draft';
import { fundsOf } from './funds';
import { calculateIncome } from './income';
import { handlePassDay } from './safeGuard';
import { hoursOfOption, tradeHoursLabel, tradeHoursOf, turnedTo } from './tradeHours';

/**
 * The fee is 0.1% of the amount, but at least 1 and at most 25.
 */
const card = (Id: string) => ({
  Id,
  Type: 1,
  IsDefault: 0,
  BankName: '招商银行',
  CardNumber: '',
  CardState: 101,
  WithdrawRate: 0.001,
  MinMoney: 1,
  MaxMoney: 25,
});

const option = (ValueId: number) => ({ ValueId, ValueName: `选项${ValueId}` });
/**
 * The options of the second field are out of numerical order, so an index can't be mistaken for an
 * id.
 */
const ATTRIBUTES: AttrFormField[] = [
  { TypeId: 1, TypeName: '等级', FormType: 1, Unit: '级' },
  { TypeId: 2, TypeName: '品质', FormType: 4, AttributeValueList: [2, 12, 3].map(option) },
  { TypeId: 3, TypeName: '防骗提醒', FormType: 0, AttributeValueList: [7, 8].map(option) },
  // Named like the anti-fraud reminder, but a text. Only a choice is answered automatically.
  { TypeId: 4, TypeName: '防骗提醒说明', FormType: 2 },
];
/**
 * The deposit and the safeguard are both forced here, which the tests of new and stored goods rely
 * on.
 */
const SHOP: PublishShop = {
  GoodsAttributesList: ATTRIBUTES,
  PaymentWay: 0,
  CashModel: { IsForceCash: 1, CashMoney: 5 },
  SafeGurardConfig: {
    IsForce: true,
    GameSafeGuradConfig: [24, 72].map((PassDay) => ({ ID: PassDay, PassDay })),
  },
  LastDealTime: [8, 24],
};

// An end before the start falls on the next day, but 24 still belongs to the same day. "0" and
// "00" are the same hour.
test.each([
  ['0', '24', '全天'],
  ['00', '24', '全天'],
  ['8', '24', '08点-24点'],
  ['13', '08', '13点-次日8点'],
  ['13', '24', '13点-24点'],
])('goods on sale from %s to %s read "%s"', (start, end, label) => {
  expect(tradeHoursLabel(tradeHoursOf(start, end))).toBe(label);
});

test('wheels that were not turned keep the hours and their option', () => {
  const night = hoursOfOption(3) ?? tradeHoursOf('', '');
  // `toBe` asks for the very same object: unchanged hours must not be rebuilt, or their option
  // could be lost.
  expect(turnedTo(night, '13:00', '08:00')).toBe(night);
  expect(turnedTo(night, '09:00', '08:00')).toEqual({ start: '09', end: '08', option: 4 });
});

// An empty price stays empty without a complaint. Others are moved to the nearest bound, and the
// complaint names it.
test.each([
  ['', { price: '' }],
  ['12.5', { price: '12.50' }],
  ['6000', { price: '5000.00', complaint: '商品最高价格5000元' }],
  ['1', { price: '5.00', complaint: '商品最低价格5元' }],
])('a price of "%s" is kept within the bounds', (text, settled) => {
  expect(settledPrice(text, { MinShopPrice: 5, MaxShopPrice: 5000 })).toEqual(settled);
});

test('amounts left half typed are brought into their bounds', () => {
  // "0" is raised to the lowest amount, "12." loses its point and too high an amount is capped,
  // but an empty field stays empty.
  expect(['', '0', '12.', '99999999'].map(settledQuantity)).toEqual(['', '0.01', '12', '9999999']);
  expect([coinTitle('100', '万金', '12.5'), coinTitle('', '万金', '12.5')]).toEqual(['100万金=12.50元', '']);
});

// For 100.00 to a card, 0.1% is 0.10, which the minimum raises to 1, so 99.00 is left. 10.00 is
// exactly the limit that is still free. A service fee of 5 on 3.00 would leave -2, shown as 0.00,
// and without a price the fees are ignored.
test.each([
  // price, service fee, premium, to a card -> income, withdrawal fee
  ['100.00', 0, undefined, true, '99.00', 1],
  ['10.00', 0, undefined, true, '10.00', undefined],
  ['100.00', 5, '2.50', false, '92.50', undefined],
  ['3.00', 5, undefined, false, '0.00', undefined],
  ['', 5, '2.50', true, '0.00', undefined],
])(
  'a price of %s leaves an income after %s, %s and a card: %s',
  (price, serviceFee, insuranceFee, toCard, income, fee) => {
    const result = calculateIncome({ price, serviceFee, insuranceFee }, toCard ? card('1') : undefined);
    expect(result).toMatchObject({ income, withdrawFee: fee });
  },
);

test('the money goes where the row says', () => {
  const toCard = { fundArrivalIndex: FundArrival.BankCard };
  expect(fundsOf(toCard, [])).toMatchObject({ arrival: FundArrival.Platform, canChangeCard: false });
  expect(fundsOf(toCard, [card('1')])).toMatchObject({ arrival: FundArrival.BankCard, card: { Id: '1' } });
  // An edit whose card is gone must not slip to the first card. It has no card, yet the choice is
  // open although there is only one other.
  const lost = fundsOf({ ...toCard, cardId: 'gone' }, [card('1')], true);
  expect(lost).toEqual({ arrival: FundArrival.BankCard, card: undefined, canChangeCard: true });
});

test('periods up to a day are told in hours, longer ones in started days', () => {
  // 36 hours are one and a half days and count as 2. Exactly 24 is still told in hours.
  const texts = [24, 36, 48].map((PassDay) => handlePassDay({ ID: 1, PassDay }));
  expect(texts).toEqual(['延迟24小时', '延迟2天', '延迟2天']);
});

test('new goods start with what the configuration proposes and forces', () => {
  const draft = newDraft(SHOP, 'coins');
  expect(draft).toMatchObject({
    fundArrivalIndex: FundArrival.BankCard,
    safeGuardOn: true,
    safeGuardIndex: 0,
    isOpenDeposit: true,
    tradeHours: { start: '08', end: '24', option: 1 },
  });
  // Only the reminder in the third row is answered, with index 0, its first option. The text field
  // with a similar name stays empty.
  expect(draft.attrValues.map(({ OptionValue }) => OptionValue)).toEqual([[], [], [0], []]);
});

/**
 * Choices are stored as ids joined by commas, while typed values include their unit, as in "80级".
 */
const STORED: EditShop = {
  GoodsInfo: { Title: '旧标题', Price: 12.5, Count: 3, SingleCount: 100 },
  GoodsAttributeList: [
    { AttributeTypeId: 1, AttributeValue: '80级' },
    { AttributeTypeId: 2, AttributeId: '12,3' },
    { AttributeTypeId: 3, AttributeId: '8' },
    { AttributeTypeId: 4, AttributeValue: '已读' },
  ],
  TradeSeleteItems: { IsCash: false, Insurance: '72', PaymentWay: 1, DealTimeMode: ['0', '8'] },
};

test('an attribute of an unknown kind has no value to submit', () => {
  const field = { TypeId: 5, FormType: 5, AttributeValueList: [option(1)] };
  expect(submittedAttribute(field, { OptionValue: [0] }).ShopAttributeTypeValue).toBe('');
});

test('stored goods fill the form; what the configuration forces stays on', () => {
  const draft = editedDraft(SHOP, STORED);
  expect(draft).toMatchObject({
    price: '12.50',
    count: 3,
    quantity: '100',
    isOpenDeposit: true,
    safeGuardIndex: 1,
  });
  // The unit is taken off "80级" and the chosen ids come back as stored. The reminder was stored as
  // 8 but is submitted as 7, its first option.
  const submitted = ATTRIBUTES.map((field, row) => submittedAttribute(field, draft.attrValues[row]));
  expect(submitted.map(({ ShopAttributeTypeValue }) => ShopAttributeTypeValue)).toEqual([
    '80',
    '12,3',
    '7',
    '已读',
  ]);
  // Automatic delivery switches the deposit off, even where the configuration forces it.
  expect(editedDraft(SHOP, { ...STORED, IsAutoSend: true }).isOpenDeposit).toBe(false);
});

test('a stored deposit goes with the row that could switch it off', () => {
  const stored = { ...STORED, TradeSeleteItems: { IsCash: true } };
  // The stored goods have a deposit in both cases, so only the rule of the shop makes the
  // difference.
  const depositUnder = (IsForceCash: DepositRule) =>
    editedDraft({ ...SHOP, CashModel: { IsForceCash } }, stored).isOpenDeposit;
  expect([DepositRule.Forced, DepositRule.NotOffered].map(depositUnder)).toEqual([true, false]);
});
