/*
 * Checks the pure rules behind the sheet's search, highlighting and scroll marking, without
 * rendering anything. Entries are built by the same `toEntry` that the screens' query code
 * exports.
 */
import { SHEET_RANGES, toEntry } from '#/screens/buy/query/attributes';
import { filteredProList, sectionInView, splitAt } from './sheetRules';

/**
 * Names double as identifiers, so equal arguments give equal entries.
 */
const entry = (name: string, ...values: string[]) =>
  toEntry(
    {
      AttributeTypeIdentify: name,
      AttributeTypeName: name,
      AttributeTypeValueList: values.map((each) => ({
        AttributeTypeValueIdentify: each,
        AttributeTypeValueName: each,
      })),
    },
    undefined,
    SHEET_RANGES,
  );

test('a matching name keeps all its options, and a matching option only itself', () => {
  const list = [entry('VIP等级', '一', '二'), entry('特权', 'Vip坐骑', '称号'), entry('性别', '男')];
  expect(filteredProList(list, 'vip')).toEqual([list[0], entry('特权', 'Vip坐骑')]);
});

// Matches at both ends leave empty outer pieces, which keep each match at an odd position.
test('a highlight is taken literally, in any letter case', () => {
  expect(splitAt('a+B(1) A+b(', 'a+b(')).toEqual(['', 'a+B(', '1) ', 'A+b(', '']);
});

// At 30, 6 of the first header's 36 are in view, above the 3.6 needed. At 40 it is gone and the
// header at 136 wins. At 300 no header is visible, so body 1 decides.
test.each([
  [0, 0],
  [30, 0],
  [40, 1],
  [300, 1],
  [900, 2],
])('at offset %p the type list marks section %p', (offset, section) => {
  expect(sectionInView([100, 900, 400], offset, 400)).toBe(section);
});
