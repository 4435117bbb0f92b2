/*
 * Runs sequences of keypad actions through `reducePrice` and compares the three texts that are
 * then shown. The helpers build the actions, so that a row reads like what a seller types.
 */
import { NO_PRICE, type PriceAction, type PriceEntry, reducePrice } from './priceRules';

const texts = ({ price, coinsPerYuan, yuanPerCoin }: PriceEntry) => [price, coinsPerYuan, yuanPerCoin];
/**
 * Each action works on the entry that the one before it left, starting from `NO_PRICE`.
 */
const enter = (quantity: number | undefined, ...actions: PriceAction[]) =>
  texts(actions.reduce((entry, action) => reducePrice(entry, action, quantity), NO_PRICE));

const type = (text: string): PriceAction => ({ type: 'typePrice', text });
const perYuan = (text: string): PriceAction => ({ type: 'typeRatio', ratio: 'coinsPerYuan', text });
const perCoin = (text: string): PriceAction => ({ type: 'typeRatio', ratio: 'yuanPerCoin', text });
const take = (price: string): PriceAction => ({ type: 'take', price });

test.each([
  ['12.345', '12.34'],
  ['.', '0.'],
  ['0012', '012'],
  ['1a2', '12'],
  ['12345678', '9999999'],
  ['', ''],
])('typing %p as the price gives %p', (typed, price) => {
  // Without a quantity both ratios stay empty. Surplus decimals are cut, not rounded: 12.345
  // becomes 12.34.
  expect(enter(undefined, type(typed))).toEqual([price, '', '']);
});

// Each text replaces the whole field, so "5" and then "0" is a price of 0, not 50. With 1000 coins
// at 5 yuan, a yuan buys 1000 / 5 = 200 coins and a coin costs 0.005.
test.each<[number | undefined, PriceAction[], string[]]>([
  [1000, [type('5')], ['5', '200.0000', '0.0050']],
  [1000, [type('5'), type('0')], ['0', '', '']],
  [1000, [perYuan('250')], ['4.00', '250', '0.0040']],
  [1000, [perYuan('250'), { type: 'finishRatio', ratio: 'coinsPerYuan' }], ['4.00', '250.0000', '0.0040']],
  [1000, [perCoin('0.004')], ['4.00', '250.0000', '0.004']],
  [1000, [type('5'), perYuan('0.')], ['5', '0.', '0.0050']],
  [1000, [type('5'), perCoin('')], ['', '', '']],
  // What is being typed stays, even at a ratio so high that the price rounds to nothing.
  [1, [perYuan('1000')], ['0.00', '1000', '0.0010']],
  [0, [type('5')], ['5', '', '']],
  [0, [type('5'), perYuan('2')], ['5', '', '']],
  [1000, [type('5'), take('8.00')], ['8.00', '125.0000', '0.0080']],
  [1000, [type('5'), take('0.00')], ['', '', '']],
])('for %p coins, %j shows %j', (quantity, actions, shown) => {
  expect(enter(quantity, ...actions)).toEqual(shown);
});
