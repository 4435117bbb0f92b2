import { verifyName } from '#/core/validation/texts';

const idCardForm = (century: string) =>
  new RegExp(`^[1-9]\\d{5}(${century})\\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\\d|3[01])\\d{3}[\\dXx]$`);

const ID_CARD = idCardForm('18|19|20');
const LENIENT_ID_CARD = idCardForm('18|19|[23]\\d');

/** The form of a mainland identity number; its check character is not verified. */
export const Helper = { isIDCardNumber: (text: string) => ID_CARD.test(text) };

/** The same, with birth years up to 3999. */
export const CommonUtils = { isIDCardNumber: (text: string) => LENIENT_ID_CARD.test(text) };

const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const CHECK_CHARACTERS = '10X98765432';

/** The ISO 7064 MOD 11-2 check of a mainland identity number. */
export function checkIDCardVerifyCode(id: string) {
  if (!/^\d{17}.$/.test(id)) return false;
  const sum = WEIGHTS.reduce((total, weight, index) => total + weight * Number(id[index]), 0);
  return id.slice(-1).toUpperCase() === CHECK_CHARACTERS[sum % 11];
}

/** The residence permit of Hong Kong and Macao residents. */
export const isHKMacaoCard = (text: string) => /^8[12]0000\d{11}[\dXx]$/.test(text);

/** The residence permit of Taiwan residents. */
export const isTaiwanCard = (text: string) => /^830000\d{11}[\dXx]$/.test(text);

export const isHKMacaoPass = (text: string) => /^[HM](\d{8}|\d{10})$/.test(text);

export const isTaiwanPass = (text: string) => /^(\d{8}|\d{10})$/.test(text);

/** The number of any card that the app accepts for a real name. */
export const isAnyCardNumber = (text: string) =>
  [CommonUtils.isIDCardNumber, isHKMacaoCard, isTaiwanCard, isHKMacaoPass, isTaiwanPass].some((isNumber) =>
    isNumber(text),
  );

/** What is wrong with the name or the identity number of an account's holder, if anything is. */
export function holderComplaint(name: string, idNumber: string) {
  if (!verifyName(name)) return '姓名格式不正确';
  return isAnyCardNumber(idNumber) ? undefined : '身份证号码格式不正确';
}
