import { backSecurity } from '#/core/goods/backSecurity';

test('a delayed payout names its delay', () => {
  expect(backSecurity(6, 'describe', '7天')).toBe('交易成功后，货款将延迟7天转账到卖家账户。');
});

test('only a merchant gives the merchant’s cover, and an unknown code gives nothing', () => {
  expect([backSecurity(13, 'name', '', true), backSecurity(13, 'name'), backSecurity(10, 'name')]).toEqual([
    '商家包赔',
    '',
    '',
  ]);
});
