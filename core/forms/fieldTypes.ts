import { FieldType } from '#/core/api/form/codes';
import type { DigitsOf } from '#/core/text/digits';
import { isBankCardNumber, isEmailAddress, isRightPhone, isTelNumber } from '#/core/validation/contact';
import { Helper } from '#/core/validation/identity';
import {
  containsIllegalASCIIChars,
  isInteger,
  isNumerical,
  isURL,
  verifyName,
} from '#/core/validation/texts';

/** The `FormType` of a goods attribute. The other two, 0 and 3, are single choices. */
export enum AttrType {
  Number = 1,
  Text = 2,
  MultipleChoice = 4,
}

/** The value of a choice field in which nothing is chosen. */
export const NOT_CHOSEN = -1;

interface FieldRule {
  /** How the user fills in the field: with an option of `MFldDesc`, a picker or an upload. If unset, by typing. */
  input?: 'option' | 'picker' | 'upload';
  /** For a typed number: which characters to keep. */
  digits?: DigitsOf;
  isWellFormed?(text: string): boolean;
}

const isWholeNumber = (text: string) => isInteger(text, 1, 1000);

export const FIELD_RULES: ReadonlyMap<unknown, FieldRule> = new Map<FieldType, FieldRule>([
  [FieldType.Picture, { input: 'upload' }],
  [FieldType.Choice, { input: 'option' }],
  [FieldType.ListChoice, { input: 'option' }],
  [FieldType.Email, { isWellFormed: isEmailAddress }],
  [FieldType.Mobile, { digits: 'phone', isWellFormed: isTelNumber }],
  [FieldType.PersonName, { isWellFormed: verifyName }],
  [FieldType.BankCard, { digits: 'number', isWellFormed: isBankCardNumber }],
  [FieldType.IdentityNumber, { isWellFormed: Helper.isIDCardNumber }],
  [FieldType.Phone, { digits: 'phone', isWellFormed: isRightPhone }],
  [
    FieldType.PhoneOrMobile,
    { digits: 'phone', isWellFormed: (text) => isRightPhone(text) || isTelNumber(text) },
  ],
  [FieldType.WholeNumber, { isWellFormed: isWholeNumber }],
  [FieldType.Decimal, { isWellFormed: isNumerical }],
  [FieldType.SwitchedPicture, { input: 'upload' }],
  [FieldType.Route, { input: 'picker' }],
  [FieldType.Digits, { isWellFormed: isWholeNumber }],
  [FieldType.QQNumber, { isWellFormed: (text) => isInteger(text, 5, 15) }],
  [FieldType.InterworkingServers, { input: 'picker' }],
  [FieldType.WebAddress, { isWellFormed: isURL }],
  [FieldType.VisibleAscii, { isWellFormed: (text) => !containsIllegalASCIIChars(text) }],
]);
