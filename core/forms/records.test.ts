import { FieldType, SpecialAttribute } from '#/core/api/form/codes';
import {
  accountTextComplaint,
  CommonOrderSureUtils,
  type FormRecord,
  findMalformed,
  findMissing,
  missingValueComplaint,
  passwordRepeatComplaint,
  roleRepeatComplaint,
  roleSpaceComplaint,
  toFormValues,
  toRecords,
} from './records';

const field = (FldType: FieldType, details?: Partial<FormRecord>): FormRecord => ({
  FldGuid: `id${FldType}`,
  FldName: '字段',
  FldType,
  IsRequired: 1,
  ...details,
});

test.each([
  ['publish', '已知晓'],
  ['wizard', ''],
  ['confirm', '已知晓'],
  ['compact', ''],
] as const)('in the %s layout an untouched anti-fraud reminder submits "%s"', (layout, expected) => {
  const reminder = field(FieldType.Choice, { FldName: '买家防骗提醒', MFldDesc: '已知晓|不了解' });
  const sameNameAsText = field(FieldType.Text, { FldName: '防骗提醒', MFldDesc: '请输入' });
  const values = toFormValues(toRecords([reminder, sameNameAsText], layout), layout);
  expect(values.map(({ FldValue }) => FldValue)).toEqual([expected, '']);
});

test('no layout submits a bare address that expires, and all but the publish layout blank out spaces', () => {
  const signed = 'F1https://img.test/a.png?AccessKeyId=k&Expires=1';
  const records = [field(FieldType.Picture, { Value: signed }), field(FieldType.Text, { Value: ' ' })];
  expect(toFormValues(records, 'publish').map(({ FldValue }) => FldValue)).toEqual(['//img.test/a.png', ' ']);
  expect(toFormValues(records, 'confirm').map(({ FldValue }) => FldValue)).toEqual([signed, '']);
  const bare = field(FieldType.Picture, { Value: signed.slice(2) });
  expect(toFormValues([bare], 'compact')).toMatchObject([{ FldValue: '//img.test/a.png' }]);
});

test('saved values find their fields by id, and a choice its option', () => {
  const fields = [field(FieldType.Text), field(FieldType.Choice, { MFldDesc: '甲|乙' })];
  const records = toRecords(fields, 'compact', [{ FldId: 'id4', FldValue: '乙' }, { FldValue: '无主' }]);
  expect(records[1]).toMatchObject({ Value: '乙', SelectIndex: 1 });
  expect(records[0]?.Value).toBeUndefined();
});

test.each([
  [FieldType.Choice, '字段未选择', '请选择', '请填写'],
  [FieldType.Route, '字段未选择', '请选择', '请选择'],
  [FieldType.Picture, '字段未上传', '请上传', '请上传'],
  [FieldType.SwitchedPicture, '字段未正确填写', '请上传', '请上传'],
  [FieldType.Text, '字段未正确填写', '请填写', '请填写'],
])('a required field of type %i without a value', (type, toast, onPublish, onConfirm) => {
  const records = [field(FieldType.Text, { IsRequired: 0 }), field(type, { IsRequired: true })];
  expect(CommonOrderSureUtils.getToastText(type, '字段')).toBe(toast);
  expect(missingValueComplaint(records)).toBe(toast);
  expect(findMissing(records, 'publish', 2)).toEqual([{ section: 2, row: 1, error: onPublish }]);
  expect(findMissing(records, 'confirm')).toEqual([{ section: 0, row: 1, error: onConfirm }]);
});

test('an account text with a space is malformed', () => {
  const records = [field(FieldType.VisibleAscii, { Value: 'a b' })];
  expect(accountTextComplaint(records)).toBe('账号文本未正确填写');
  expect(findMalformed(records)).toEqual([{ section: 0, row: 0, error: '格式错误' }]);
  expect(accountTextComplaint([field(FieldType.VisibleAscii, { Value: 'a_b' })])).toBeUndefined();
});

test.each([
  [{ Role: '剑客', RoleRepeat: '剑客', Password: 'a b', PasswordRepeat: 'a b' }, []],
  [{ Role: '剑客', RoleRepeat: '', Password: '', PasswordRepeat: 'b' }, []],
  [
    { Role: '剑客', RoleRepeat: '剑 客' },
    ['您的角色包含空格，无法购买', '确认收货角色与收货角色填写的信息不一致'],
  ],
  [{ Password: 'a', PasswordRepeat: 'b' }, ['两次输入的密码不一致，请重新输入']],
])('%j draws the complaints %j', (values, expected) => {
  const records = Object.entries(values).map(([part, Value]) =>
    field(FieldType.Text, {
      Value,
      SpecialAttribute: SpecialAttribute[part as keyof typeof SpecialAttribute],
    }),
  );
  const complaints = [
    roleSpaceComplaint(records),
    roleRepeatComplaint(records),
    passwordRepeatComplaint(records),
  ];
  expect(complaints.filter(Boolean)).toEqual(expected);
});
