import { getRoomCharmValue, getRoomHeatValue } from './largeCounts';
import { scrollToLocation } from './scrollToLocation';

test('large counts are shortened', () => {
  expect([9999, 12_345, 250_000_000, '12w', '25000w'].map(getRoomHeatValue)).toEqual([
    '9999',
    '1.2w',
    '2.5亿',
    '12w',
    '2.5亿',
  ]);
  expect([null, 12_345].map(getRoomCharmValue)).toEqual(['0', '1.2万']);
});

test('the faulty row is scrolled to the top of a list that exists', () => {
  const list = { scrollToLocation: jest.fn() };
  scrollToLocation(null, 0, 0);
  scrollToLocation(list, 2, 1);
  expect(list.scrollToLocation).toHaveBeenCalledWith(
    expect.objectContaining({ sectionIndex: 2, itemIndex: 1, viewPosition: 0 }),
  );
});
