import { cleanPrice, cleanQuantity, settledPrice, TERM_RULES, yuanPerUnit } from './terms';

test.each([
  ['0', '1'],
  ['00', '1'],
  ['0.5', '1'],
  ['3.7', '3'],
  ['', ''],
  ['箱', ''],
  ['99,999,999', '9999999'],
])('a quantity typed as "%s" becomes "%s"', (typed, kept) => expect(cleanQuantity(typed)).toBe(kept));

test('only the largest sale of an edited receiving offer has no limit', () => {
  expect(cleanQuantity('12345678', true)).toBe('12345678');
  const { quantities } = TERM_RULES.EditReceiveGoods;
  expect(quantities.filter((row) => 'isUnlimited' in row)).toMatchObject([{ name: 'most' }]);
});

test.each([
  ['AddReceiveGoods', '1.234567', '1.2345'],
  ['AddReceiveGoods', '.5.5a', '0.55'],
  ['AddReceiveGoods', '12345678', '12345678'],
  ['EditGoods', '12,345,678', '9999999'],
  ['AddMemberShppingGoods', '12345678', '9999999'],
  ['AddCouponGoods', '12345678', '12345678'],
] as const)('%s keeps a price typed as "%s" as "%s"', (form, typed, kept) =>
  expect(cleanPrice(typed, TERM_RULES[form])).toBe(kept),
);

test.each([
  ['AddReceiveGoods', '', ''],
  ['AddReceiveGoods', '0.', ''],
  ['AddReceiveGoods', '0.005', '0.005'],
  ['EditReceiveGoods', '0.005', '0.01'],
  ['AddCouponGoods', '0', ''],
  ['AddCouponGoods', '0.005', '0.01'],
  ['AddCouponGoods', '12345678', '9999999'],
] as const)('%s settles a price of "%s" at "%s"', (form, price, settled) =>
  expect(settledPrice(price, undefined, TERM_RULES[form])).toBe(settled),
);

test('a price that the offer came with is left as it is, unless it is none', () => {
  expect(settledPrice('0.0050', '0.0050', TERM_RULES.EditReceiveGoods)).toBe('0.0050');
  expect(settledPrice('0.0000', '0.0000', TERM_RULES.EditReceiveGoods)).toBe('');
});

test.each([
  ['7', '0.1428'],
  ['10000', '0.0001'],
  ['10001', '0.0000'],
  ['0.', '0.0000'],
  ['', '0.0000'],
])('at %s units per yuan, a unit costs %s yuan', (price, yuan) => expect(yuanPerUnit(price)).toBe(yuan));
