import { appealsApi, type PhoneAppealRequest } from '#/core/api/exception/appeals';
import { createStore } from '#/core/hooks/createStore';
import { mobilePhoneValidate, nikeNameEmailValidate, QQValidate } from '#/core/validation/contact';
import { isFilled } from '#/core/validation/emptiness';
import { isAnyCardNumber } from '#/core/validation/identity';
import { reasonContentValidate, validateRealName, vercode } from '#/core/validation/texts';
import type { AppealRules } from '#/screens/security/appeals/form/useAppealForm';

const blank: PhoneAppealRequest = {
  UserName: '',
  CurrentMobile: '',
  BindMail: '',
  PayPwd: '',
  RealName: '',
  IdNumber: '',
  BackCardNum: '',
  NewMobileNum: '',
  VerifyCode: '',
  ApplyReasons: '',
  IdFrontImgUrl: '',
  IdBackImgUrl: '',
  RelateImgurls: '',
  Contract: '',
  Qq: '',
};

export const PHONE_APPEAL: AppealRules<PhoneAppealRequest> = {
  endpoint: appealsApi.modifyBindMobile,
  blank,
  required: [
    'UserName',
    'RealName',
    'IdNumber',
    'NewMobileNum',
    'VerifyCode',
    'ApplyReasons',
    'IdFrontImgUrl',
    'IdBackImgUrl',
    'Contract',
    'Qq',
  ],
  checks: [
    ['UserName', nikeNameEmailValidate, '用户名错误'],
    ['RealName', validateRealName, '姓名格式错误'],
    ['IdNumber', isAnyCardNumber, '请正确输入您的身份证号'],
    ['ApplyReasons', reasonContentValidate, '手机换绑原因格式错误'],
    ['VerifyCode', vercode, '验证码不正确'],
    ['NewMobileNum', mobilePhoneValidate, '联系电话不合法'],
    ['IdFrontImgUrl', isFilled, '身份证正面照片不能为空'],
    ['IdBackImgUrl', isFilled, '身份证背面照片不能为空'],
    ['Qq', QQValidate, '您的QQ号码不合法'],
    ['Contract', mobilePhoneValidate, '您的联系电话不合法'],
  ],
  // Kept after the screen closes. A contact that was loaded once needs no check, even if it fails to load next time.
  known: createStore<Partial<PhoneAppealRequest>>({}),
};
