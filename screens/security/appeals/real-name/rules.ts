import { appealsApi, type RealNameAppeal } from '#/core/api/exception/appeals';
import { mobilePhoneValidate } from '#/core/validation/contact';
import { Helper } from '#/core/validation/emptiness';
import { CommonUtils } from '#/core/validation/identity';
import { userNameValidate } from '#/core/validation/texts';
import type { AppealRules } from '#/screens/security/appeals/form/useAppealForm';

const optional = (isValid: (text: string) => boolean) => (text: string) =>
  Helper.isEmpty(text) || isValid(text);

const blank: RealNameAppeal = {
  OldRealName: '',
  OldIdNumber: '',
  NewRealName: '',
  NewIdNumber: '',
  ApplyReasons: '',
  RelateImgUrls: '',
  OldIdFrontImgUrl: '',
  OldIdBackImgUrl: '',
  NewIdFrontImgUrl: '',
  NewIdBackImgUrl: '',
  handCardImgUrl: '',
  handCardimgId: '',
  Contract: '',
};

export const REAL_NAME_APPEAL: AppealRules<RealNameAppeal> = {
  endpoint: appealsApi.modifyRealName,
  blank,
  required: [
    'NewRealName',
    'NewIdNumber',
    'ApplyReasons',
    'Contract',
    'NewIdFrontImgUrl',
    'NewIdBackImgUrl',
    'handCardImgUrl',
  ],
  checks: [
    ['OldIdNumber', optional(CommonUtils.isIDCardNumber), '原身份证号不合法'],
    ['OldRealName', optional(userNameValidate), '原实名姓名最少输入两个字'],
    ['NewRealName', userNameValidate, '新实名姓名最少输入两个字'],
    ['NewIdNumber', CommonUtils.isIDCardNumber, '新身份证号不合法'],
    ['Contract', mobilePhoneValidate, '您的联系电话不合法'],
  ],
};
