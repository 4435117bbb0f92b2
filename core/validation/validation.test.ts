/*
 * Checks the form validators, the three emptiness tests and the phone mask as pure functions, with
 * no app running. Two tables hold the cases: one compares three verdicts on a single value, the
 * other runs each validator over texts it must accept and texts it must refuse. A new case is a
 * new entry in a row, and most entries sit right at a limit, such as 19 and 20 digits for a bank
 * card.
 */
import * as contact from '#/core/validation/contact';
import { CommonUtils, Helper, isEmptyPlus } from '#/core/validation/emptiness';
import * as identity from '#/core/validation/identity';
import * as texts from '#/core/validation/texts';

// The verdicts stand in the order CommonUtils, Helper, isEmptyPlus. The number 0 gives false,
// true, false: CommonUtils exempts it, Helper takes it as falsy, and isEmptyPlus finds no number
// empty. `[0]` is filled for all three, because it reads as "0" and has one entry.
test.each([
  [null, true, true, true],
  [' \n', true, true, true],
  ['undefined', true, true, true],
  [[], true, true, true],
  [0, false, true, false],
  ['0', false, false, false],
  [false, true, true, false],
  [Number.NaN, true, true, false],
  [[0], false, false, false],
  [{}, false, false, true],
  [new Set(), false, false, true],
])('the three emptiness tests judge %p', (value, ...verdicts) => {
  expect([CommonUtils.isEmpty(value), Helper.isEmpty(value), isEmptyPlus(value)]).toEqual(verdicts);
});

/**
 * The weighted sum of the first 17 digits is 167, and 167 % 11 = 2 selects "X", so this number
 * passes both the form and the check character.
 */
const ID = '11010519491231002X';

// Each row holds the title, the validator, the accepted texts and the refused ones.
test.each<[string, (text: string) => boolean, string[], string[]]>([
  ['isRightPhone', contact.isRightPhone, ['12000000000'], ['1200000000', '22000000000']],
  ['isTelNumber', contact.isTelNumber, ['13800000000'], ['12000000000', '138000000001']],
  ['mobilePhoneValidate', contact.mobilePhoneValidate, ['0571-8888888'], ['23800000000', '138']],
  ['isEmailAddress', contact.isEmailAddress, ['', 'a.b-c@mail.x-y.museum'], ['a@b', 'a@b.c', 'a b@c.cn']],
  [
    'nikeNameEmailValidate',
    contact.nikeNameEmailValidate,
    [' ab ', 'a@b.com.cn', '13800000000'],
    ['abc', '1abc', 'a.b@c.cn'],
  ],
  ['QQValidate', contact.QQValidate, ['abcde'], ['1234', '     ']],
  ['isBankCardNumber', contact.isBankCardNumber, ['', '6'.repeat(19)], ['6'.repeat(14), '6'.repeat(20)]],
  [
    'Helper.isIDCardNumber',
    identity.Helper.isIDCardNumber,
    [ID, ID.toLowerCase()],
    ['11010521491231002X', '11010519491331002X'],
  ],
  [
    'CommonUtils.isIDCardNumber',
    identity.CommonUtils.isIDCardNumber,
    ['11010539491231002X'],
    ['11010540491231002X'],
  ],
  [
    'checkIDCardVerifyCode',
    identity.checkIDCardVerifyCode,
    [ID, ID.toLowerCase()],
    ['110105194912310021', ID.slice(1)],
  ],
  ['isHKMacaoCard', identity.isHKMacaoCard, ['82000019900101001x'], ['83000019900101001X']],
  ['isTaiwanCard', identity.isTaiwanCard, ['83000019900101001X'], ['81000019900101001X']],
  ['isHKMacaoPass', identity.isHKMacaoPass, ['H12345678', 'M1234567890'], ['H123456789']],
  ['isTaiwanPass', identity.isTaiwanPass, ['12345678'], ['123456789']],
  ['validateRealName', texts.validateRealName, [' 买买提·Ali ', '𠮷田'], ['张', '张3']],
  ['isAnyCardNumber', identity.isAnyCardNumber, ['H12345678', '12345678'], ['12345']],
  ['verifyName', texts.verifyName, ['买买提·艾力', '𠮷田'], ['张s', '张 三']],
  ['verifyNickName', texts.verifyNickName, ['玩家a1'], ['玩家_1']],
  ['validateUsername', texts.validateUsername, ['a_b1'], ['abc', 'ab-cd']],
  ['userNameValidate', texts.userNameValidate, ['张三', 'a'.repeat(100)], ['张', '  ', 'a'.repeat(101)]],
  ['reasonContentValidate', texts.reasonContentValidate, ['换', 'a'.repeat(500)], [' ', 'a'.repeat(501)]],
  ['vercode', texts.vercode, ['', ' 123456 '], ['12345']],
  ['isInteger', (text) => texts.isInteger(text, 1, 4), ['0012', '9999'], ['', '-5', '00123']],
  ['isNumerical', texts.isNumerical, ['-1.5', '+2'], ['1.', '.5']],
  ['isURL', texts.isURL, ['', 'https://a.b and words'], ['https://localhost', 'ftp://a.b']],
  ['isASCCII', texts.isASCCII, ['!~'], ['', 'a b', '密']],
  ['isContainSpace', texts.isContainSpace, ['a\u3000', 'a\ufeff'], ['ab']],
  ['isContainChines', texts.isContainChines, ['a密'], ['a，']],
])('%s', (_, isValid, accepted, refused) => {
  // One comparison covers both lists: an accepted text that fails goes missing from the result,
  // and a refused text that passes turns up as an extra.
  expect([...accepted, ...refused].filter((text) => isValid(text))).toEqual(accepted);
});

// Ten digits don't match the mask's pattern and `null` is not a string, so both come back as they
// went in.
test('only an eleven-digit number is masked', () => {
  expect(['13812345678', '1381234567', null].map(contact.maskPhone)).toEqual([
    '138****5678',
    '1381234567',
    null,
  ]);
});
