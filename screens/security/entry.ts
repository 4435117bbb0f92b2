import type { AreaScreens } from '#/core/navigation/routes';
import { ModifyBindMobileIputNum } from './appeals/face/ModifyBindMobileIputNum';
import { ModifyMobileSucces } from './appeals/face/ModifyMobileSucces';
import { PhoneAppealNew } from './appeals/face/PhoneAppealNew';
import { PhoneAppeal } from './appeals/phone/PhoneAppeal';
import { ModifyRealNameAppeals } from './appeals/real-name/ModifyRealNameAppeals';
import { AppealResult } from './appeals/results/AppealResult';
import { AccountUnblock } from './appeals/unblock/AccountUnblock';
import { ThirdBindSet } from './bindings/ThirdBindSet';
import { UserBaseInfo } from './centre/UserBaseInfo';
import { SafetyVerifyWay } from './default-way/SafetyVerifyWay';
import { ChooseIdentityVerifyWithPwd } from './passwords/ChooseIdentityVerifyWithPwd';
import { IdentityVerifyWithPwd } from './passwords/IdentityVerifyWithPwd';
import { InputPwdAndVerify } from './passwords/InputPwdAndVerify';
import { UserBaseInfoSetting } from './profile/UserBaseInfoSetting';
import { UserInfoPhoneSetting } from './profile/UserInfoPhoneSetting';
import { UserInfoSetting } from './profile/UserInfoSetting';
import { RealNameFirstPage } from './real-name/form/RealNameFirstPage';
import { RealNameChooseWay } from './real-name/RealNameChooseWay';
import { RealNameCompleted } from './real-name/RealNameCompleted';
import { InputEmailAndVerify } from './steps/address/InputEmailAndVerify';
import { InputNewPhoneAndVerify } from './steps/address/InputNewPhoneAndVerify';
import { ChooseIdentityVerifyWithEmail } from './steps/choice/ChooseIdentityVerifyWithEmail';
import { ChooseIdentityVerifyWithPhone } from './steps/choice/ChooseIdentityVerifyWithPhone';
import { IdentityVerifyWithEmail } from './steps/identity/IdentityVerifyWithEmail';
import { IdentityVerifyWithPhone } from './steps/identity/IdentityVerifyWithPhone';
import { BindingSuccess } from './steps/success/BindingSuccess';
import { MessageSubscribe } from './subscriptions/MessageSubscribe';

export const screens: AreaScreens<'security'> = {
  PhoneAppeal,
  ModifyRealNameAppeals,
  AccountUnblock,
  AppealResult,
  ThirdBindSet,
  SafetyVerifyWay,
  ChooseIdentityVerifyWithPwd,
  IdentityVerifyWithPwd,
  InputPwdAndVerify,
  ChooseIdentityVerifyWithPhone,
  IdentityVerifyWithPhone,
  InputNewPhoneAndVerify,
  ChooseIdentityVerifyWithEmail,
  IdentityVerifyWithEmail,
  InputEmailAndVerify,
  BindingSuccess,
  UserBaseInfo,
  MessageSubscribe,
  UserInfoSetting,
  UserInfoPhoneSetting,
  UserBaseInfoSetting,
  PhoneAppealNew,
  ModifyBindMobileIputNum,
  ModifyMobileSucces,
  RealNameChooseWay,
  RealNameCompleted,
  RealNameFirstPage,
};
