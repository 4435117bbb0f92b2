import { complaintAbout, priceChangeOf, setIntervalValue } from './amounts';

test.each([
  ['007', '7'],
  ['12.9', '12'],
  ['5件', '5'],
  ['-3', ''],
  ['abc', ''],
  ['', ''],
])('a stock typed as %p reads %p', (typed, shown) => {
  expect(setIntervalValue(typed)).toBe(shown);
});

const row = {
  GoodsNumber: 'G1',
  LastId: 's',
  GoodsType: 't',
  DealType: 2,
  Status: 2,
  RowVer: '3',
  UnitPrice: 8,
  MinPublishQuantity: 2,
  MaxPublishQuantity: 99,
};

test.each([
  [{ price: '12.', stock: '5', leastPrice: 10 }, 12, 5],
  [{ price: '0.5', stock: '500', leastPrice: 1 }, 1, 99],
  [{ price: '0.5', stock: '1' }, 0.5, 2],
  [{ price: '12345678', stock: '99', leastPrice: 10 }, 9999999, 99],
  [{ price: '1' }, 1, 500],
  [{ stock: '5', leastPrice: 10 }, 8, 5],
])('%j is sent as %p yuan and %p pieces', (typed, UnitPrice, Inventory) => {
  const sent = priceChangeOf(row, typed, 'stock' in typed ? undefined : 500);
  expect(sent).toEqual({ GoodsNumber: 'G1', RowVer: '3', UnitPrice, Inventory });
});

test('an empty field is complained about, the price first', () => {
  const typed = [
    { price: '', stock: '' },
    { price: '1', stock: '' },
    { price: '1', stock: '0' },
  ];
  expect(typed.map(complaintAbout)).toEqual(['商品价格不能为空', '商品库存不能为空', undefined]);
});
