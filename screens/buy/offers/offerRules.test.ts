import { createAutoAdvance } from './autoAdvance';
import { Channel, type Offer } from './channels';
import { getSwiperItem, switchGold, typedEntry } from './offerRules';

const mall = {
  SalesQuantity: 100,
  SalesAmount: 1.5,
  KucunNum: 950,
  MinJsNum: 100,
  SingleUnitPrice: 100,
} as Offer;
const receiving = { SalesQuantity: 100, MaxReceiveCount: 5000, SinglePrice: 0.012345 } as Offer;

test.each([
  [0, [0]],
  [3, [3, 0]],
  [4, [3, 1]],
])('pages %i offers as %j', (count, sizes) =>
  expect(getSwiperItem(Array(count).fill(0)).map((page) => page.length)).toEqual(sizes),
);

test('keeps the digits of what is typed', () => {
  expect(typedEntry('1.10', mall, Channel.Mall)).toEqual({ quantity: '110', amount: '1.1' });
  expect(typedEntry('', mall, Channel.Mall)).toEqual({ quantity: '', amount: '0' });
  expect(typedEntry('', receiving, Channel.Receiving)).toEqual({ quantity: '', amount: '0.00' });
});

test.each([
  [Channel.Mall, '150', { quantity: '100', amount: '1.5', complaint: '购买数量必须是100的倍数！' }],
  [Channel.Mall, '1000', { quantity: '950', amount: '9.5' }],
  [Channel.Mall, '', { quantity: '100', amount: '1' }],
  [Channel.Receiving, '9999', { quantity: '5000', amount: '61.50' }],
  [Channel.Receiving, '150', { quantity: '150', amount: '1.85' }],
])('%s settles %p', (type, typed, entry) =>
  expect(switchGold(typed, type === Channel.Mall ? mall : receiving, type)).toEqual(entry),
);

test('advances every five seconds, but not under a finger, just after one or during typing', () => {
  jest.useFakeTimers();
  const auto = createAutoAdvance();
  const advance = jest.fn();
  const stop = auto.swiperInterval(advance);
  const turnsIn = (ms: number) => {
    advance.mockClear();
    jest.advanceTimersByTime(ms);
    return advance.mock.calls.length;
  };

  expect(turnsIn(11_000)).toBe(2);
  auto.startTouch();
  expect(turnsIn(10_000)).toBe(0);
  auto.loseTouch();
  expect([turnsIn(5000), turnsIn(5000)]).toEqual([0, 1]);
  auto.setTyping(true);
  expect(turnsIn(10_000)).toBe(0);
  auto.setTyping(false);
  expect(turnsIn(5000)).toBe(1);
  auto.endTouch();
  stop();
  expect(jest.getTimerCount()).toBe(0);
});
