/** Carries a verification of several steps from one screen to the next. */
interface VerifyStepParams {
  businessType?: string;
  operateType?: string;
  verifyWay?: string;
  remark?: string;
  token?: string;
  securityToken?: string;
  faceCertToken?: string;
}

export interface SecurityParams {
  AppealResult: undefined;
  ModifyRealNameAppeals: undefined;
  PhoneAppeal: undefined;
  PhoneAppealNew: undefined;
  ModifyBindMobileIputNum: { token: string };
  ModifyMobileSucces: undefined;
  AccountUnblock: undefined;
  UserBaseInfo: undefined;
  UserInfoSetting: undefined;
  UserBaseInfoSetting: undefined;
  UserInfoPhoneSetting: undefined;
  RealNameCompleted: undefined;
  RealNameChooseWay: undefined;
  RealNameFirstPage: undefined;
  ChooseIdentityVerifyWithPhone: VerifyStepParams;
  IdentityVerifyWithPhone: VerifyStepParams;
  InputNewPhoneAndVerify: VerifyStepParams;
  ChooseIdentityVerifyWithEmail: VerifyStepParams;
  IdentityVerifyWithEmail: VerifyStepParams;
  InputEmailAndVerify: VerifyStepParams;
  ChooseIdentityVerifyWithPwd: VerifyStepParams;
  IdentityVerifyWithPwd: VerifyStepParams;
  InputPwdAndVerify: VerifyStepParams;
  BindingSuccess: undefined;
  ThirdBindSet: undefined;
  MessageSubscribe: undefined;
  SafetyVerifyWay: undefined;
}
