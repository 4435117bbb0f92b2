import { checkFormDatasCompleted, checkFormDataValidity } from '#/core/forms/checks';
import { handleSpecifiedTypeFormData } from '#/core/forms/submission';

test.each([
  // Type, value, the error in the normal mode, and the error in the strict mode.
  [1, '', '请填写', '请填写'],
  [1, null, undefined, '请填写'],
  [22, 'x', undefined, undefined],
  [4, -1, '请选择', '请选择'],
  ['5', '-1', '请选择', '请选择'],
  [4, 0, undefined, '请填写'],
  [4, '电信', undefined, undefined],
  [19, ' ', '请选择', '请选择'],
  [23, undefined, '请选择', '请选择'],
  [3, '', '请上传', '请上传'],
  [18, 0, '请上传', '请上传'],
  [3, null, undefined, '请上传'],
])('a required field of type %p holding %p', (FldType, FldValue, ...errors) => {
  const field = [{ FldType, FldValue, IsRequired: 1 }];
  const found = [false, true].map(
    (strict) => checkFormDatasCompleted(field, field, 'GeneralForm', 0, strict)[0]?.error,
  );
  expect(found).toEqual(errors);
});

test('findings name their row, skip optional fields and prefer the definition’s own tip', () => {
  const fields = [
    { FldType: 1, FldValue: '', IsRequired: false },
    { FldType: 1, FldValue: 'x', IsRequired: true, ErrorTip: '请填写角色名' },
    { FldType: 4, FldValue: -1, IsRequired: true, ErrorTip: '请选择阵营' },
  ];
  expect(checkFormDatasCompleted(fields, fields, 'GeneralForm', 2)).toEqual([
    { section: 2, row: 2, error: '请选择阵营' },
  ]);
  expect(checkFormDatasCompleted(fields, fields, undefined, 2)).toEqual([]);
});

test.each([
  [6, 'a@b.cn', 'a@b'],
  [7, '13800000000', '12800000000'],
  [9, '张三', 'Tom'],
  [10, '6'.repeat(16), '6222'],
  [11, '11010519491231002X', '11010521491231002X'],
  [12, '12800000000', '128'],
  [13, '12800000000', '0571'],
  [14, '0012', '-5'],
  [15, '-1.5', '1.'],
  [20, '1'.repeat(1000), '1'.repeat(1001)],
  [21, '12345', '1234'],
  [24, 'https://a.cn', 'a.cn'],
  [25, 'p@ss', 'p ss'],
])('the format of type %p', (FldType, good, bad) => {
  const values = [good, '', bad].map((FldValue) => ({ FldType, FldValue }));
  const typedAsText = { FldType: String(FldType), FldValue: bad };
  expect(checkFormDataValidity([...values, typedAsText], 'GeneralForm', 1)).toEqual([
    { section: 1, row: 2, error: '格式错误' },
  ]);
});

test('every attribute is required, and numbers are digits', () => {
  const values = [
    { FldType: 1, InputValue: '' },
    { FldType: 1, InputValue: '12a' },
    { FldType: 2, InputValue: '12a' },
    { FldType: 0, OptionValue: [0] },
    { FldType: 4, OptionValue: [] },
  ];
  expect(checkFormDatasCompleted(values, values, 'AttrForm', 0)).toMatchObject([
    { row: 0, error: '请填写' },
    { row: 4, error: '请选择' },
  ]);
  expect(checkFormDataValidity(values, 'AttrForm', 0)).toMatchObject([{ row: 1 }]);
});

test('a choice is submitted by its text or number, and a signed picture by its bare address', () => {
  const values = [
    { FldId: 'QuickPublish', FldType: 1, FldValue: '预设' },
    { FldId: 'chosen', FldType: 4, FldValue: 2 },
    { FldId: 'open', FldType: 5, FldValue: -1 },
    { FldId: 'undefined', FldType: 4, FldValue: 1 },
    { FldId: 'signed', FldType: 3, FldValue: 'https://i.cn/a.png?AccessKeyId=1&Expires=2' },
    { FldId: 'plain', FldType: 18, FldValue: 'https://i.cn/a.png?w=1' },
  ];
  const definitions = ['open', 'chosen'].map((FldGuid) => ({ FldGuid, FldType: 4, MFldDesc: 'A|B|C' }));
  expect(handleSpecifiedTypeFormData(values, definitions).map((pair) => pair.FldValue)).toEqual([
    'C',
    '',
    1,
    '//i.cn/a.png',
    'https://i.cn/a.png?w=1',
  ]);
});
