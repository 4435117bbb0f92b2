import { formatComplaint, IDENTITY_WAYS } from '#/screens/pay/identity-check/ways';
import { arrivalText, type CardForm, formComplaint, splitChannels } from './cardForm';

const bankCard: CardForm = {
  kind: '银行卡',
  account: '1'.repeat(15),
  phone: '13900001234',
  confirmation: '',
  agreed: true,
};
const alipay: CardForm = { kind: '支付宝', account: 'a@b', confirmation: 'a@b', phone: '', agreed: false };

test.each([
  [bankCard, undefined],
  [{ ...bankCard, agreed: false, account: '1' }, '请阅读并同意用户授权协议'],
  [{ ...bankCard, account: '1'.repeat(14) }, '开户账号格式不正确'],
  [{ ...bankCard, account: '1'.repeat(20) }, '开户账号格式不正确'],
  [{ ...bankCard, phone: '23900001234' }, '手机号码格式错误'],
  [alipay, undefined],
  [{ ...alipay, account: 'ab' }, '支付宝账号不正确'],
  [{ ...alipay, account: 'a'.repeat(51) }, '支付宝账号不正确'],
  [{ ...alipay, confirmation: 'A@b' }, '两次支付宝账号不一致'],
])('%j gives %p', (form, complaint) => expect(formComplaint(form)).toBe(complaint));

test.each([
  ['ByPayPwd', '12345', '支付密码格式不正确'],
  ['ByPayPwd', 'a'.repeat(21), '支付密码格式不正确'],
  ['ByPayPwd', 'a&b#c%', undefined],
  ['ByPhone', '12345a', '手机验证码格式错误'],
  ['ByEmail', '12345a', '邮箱验证码格式错误'],
] as const)('the check %s of %p gives %p', (way, text, complaint) =>
  expect(formatComplaint(IDENTITY_WAYS[way], text)).toBe(complaint),
);

test('the last Alipay row is the channel, and none is a bank', () => {
  const { alipay: channel, banks } = splitChannels([
    { Id: '1', Name: '支付宝' },
    { Id: '2', Name: '甲银行', ArriveMinTime: 59, ArriveMaxTime: 60 },
    { Id: '3', Name: '支付宝（新）' },
    { Id: '4', Name: '乙银行', ArriveMinTime: 90, ArriveMaxTime: 1440 },
  ]);
  expect(channel?.Id).toBe('3');
  expect(banks.map(arrivalText)).toEqual(['59分钟-1小时到账', '2小时-24小时到账']);
});
