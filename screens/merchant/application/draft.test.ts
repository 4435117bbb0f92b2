import { complaintAbout, missingIn, toApplication, valuesOf } from './draft';

const KNOWN = { contact: '林*宇', phone: '138****0001', qq: '12*45' };
const FILLED = { shopName: '星河商行', introduction: '专业经营游戏币五年', agreed: true };
const fillIn = (changes = {}) => valuesOf({ ...FILLED, ...changes }, KNOWN);

test('a field shows what is known until it is edited, also when it is emptied', () => {
  expect(valuesOf({ contact: '', phone: '13900000000' }, KNOWN)).toEqual({
    shopName: '',
    contact: '',
    phone: '13900000000',
    qq: '12*45',
    introduction: '',
    agreed: false,
  });
});

test.each([
  [{}, undefined],
  [{ shopName: '  ', qq: '' }, '请输入商家名称'],
  [{ contact: '' }, '请输入联系人姓名'],
  [{ qq: '' }, '请输入联系QQ'],
  [{ agreed: false }, '请阅读并同意《商家服务协议》'],
])('with %p the form still lacks: %p', (changes, missing) => {
  expect(missingIn(fillIn(changes))).toBe(missing);
});

test.each([
  [{ shopName: '星', contact: '林*' }, '商家名称长度2-20字'],
  [{ contact: '林*' }, '联系人姓名格式不正确'],
  [{ contact: 'Lin' }, '联系人姓名格式不正确'],
  [{ phone: '23800000001' }, '联系电话格式不正确'],
  [{ qq: '123' }, '联系QQ格式不正确'],
  [{ qq: '12345678901234567' }, '联系QQ格式不正确'],
  [{ introduction: '专业经营游戏币五' }, '商家简介长度10-250字'],
  [{ introduction: '专业经营游戏币五年多' }, undefined],
])('the complaint about %p is %p', (changes, complaint) => {
  expect(complaintAbout(fillIn({ introduction: '0123456789', ...changes }), KNOWN)).toBe(complaint);
});

test('an application without a deposit record or a picture is sent without them', () => {
  const subject = { merchantType: '8', deposit: undefined, logo: undefined, ranges: [] };
  expect(JSON.parse(JSON.stringify(toApplication(fillIn(), subject)))).toEqual({
    contacts: '林*宇',
    phoneNo: '138****0001',
    QQ: '12*45',
    merchantType: '8',
    merchantName: '星河商行',
    description: '专业经营游戏币五年',
    logoImgUrl: '',
    ranges: [],
    IsWap: false,
    ReturnUrl: 'veltrade://ApplyMechant?merchantType=8',
  });
});
