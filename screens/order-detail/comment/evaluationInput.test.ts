import { toSubmission } from './evaluationInput';

const UNTOUCHED = { OrderId: 'DD1', StarsCount: 5, Remark: '', Type: '1' };

test('a comment sends two ratings, however many entries there are', () => {
  expect(toSubmission('DD1', [], {})).toEqual([UNTOUCHED, UNTOUCHED]);
  expect(toSubmission('DD1', [{ Type: 7, StarsCount: 3 }], {})).toEqual([
    { ...UNTOUCHED, Type: 7, StarsCount: 3 },
    UNTOUCHED,
  ]);
  expect(
    toSubmission('DD1', [{ Type: 1, StarsCount: 0 }, { Type: 2 }, { Type: 3 }], { 2: { Remark: '好' } }),
  ).toEqual([
    { ...UNTOUCHED, Type: 1 },
    { ...UNTOUCHED, Type: 3, Remark: '好' },
  ]);
});
