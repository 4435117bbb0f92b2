import { appealsApi, type UnblockAppeal } from '#/core/api/exception/appeals';
import { mobilePhoneValidate, QQValidate } from '#/core/validation/contact';
import { reasonContentValidate, userNameValidate } from '#/core/validation/texts';
import type { AppealRules } from '#/screens/security/appeals/form/useAppealForm';

export const UNBLOCK_APPEAL: AppealRules<UnblockAppeal> = {
  endpoint: appealsApi.unblock,
  blank: { UserName: '', ApplyReasons: '', RelateImgurls: '', Contract: '', Qq: '' },
  required: ['UserName', 'ApplyReasons', 'Contract', 'Qq'],
  checks: [
    ['UserName', userNameValidate, '用户名错误。'],
    ['ApplyReasons', reasonContentValidate, '解封原因不合法'],
    ['Qq', QQValidate, '您的QQ号码不合法'],
    ['Contract', mobilePhoneValidate, '您的联系电话不合法'],
  ],
};
