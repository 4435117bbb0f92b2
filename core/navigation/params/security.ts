/** Carries a change of phone, e-mail or password from step to step. */
export interface VerifyStepParams {
  businessType?: 'Phone' | 'Email' | 'LoginPwd' | 'PayPwd';
  /** "Set" is for an account that has none yet. */
  operateType?: 'Set' | 'Change';
  /** How the user proves who they are; "ZhiMa" is the face check. */
  verifyWay?: 'ByPhone' | 'ByEmail' | 'ZhiMa';
  /** The masked phone or e-mail that gets the code. */
  remark?: string;
  /** The proof of who the user is, which the last request sends back. */
  token?: string;
  /** After a face check: the text that started it, "prefix-token". The service had demanded the check by this token. */
  securityToken?: string;
  /** After a face check: its result. */
  faceCertToken?: string;
  /** The phone or e-mail that is bound now, as the service shows it. */
  bindingId?: string;
}

export interface SecurityParams {
  AppealResult: undefined;
  ModifyRealNameAppeals: undefined;
  PhoneAppeal: undefined;
  PhoneAppealNew: undefined;
  ModifyBindMobileIputNum: { token: string };
  /** The new phone. */
  ModifyMobileSucces: { moblie: string };
  AccountUnblock: undefined;
  UserBaseInfo: undefined;
  UserInfoSetting: undefined;
  /** One field of the profile, and what it holds now. */
  UserBaseInfoSetting: { title?: string; type: 'SetUserName' | 'SetNickName' | 'SetQQ'; content?: string };
  UserInfoPhoneSetting: { phone?: string } | undefined;
  RealNameCompleted: { isFromAuth?: boolean } | undefined;
  RealNameChooseWay: undefined;
  RealNameFirstPage: { type?: 'ZhiMa' };
  ChooseIdentityVerifyWithPhone: VerifyStepParams;
  IdentityVerifyWithPhone: VerifyStepParams;
  InputNewPhoneAndVerify: VerifyStepParams;
  ChooseIdentityVerifyWithEmail: VerifyStepParams;
  IdentityVerifyWithEmail: VerifyStepParams;
  InputEmailAndVerify: VerifyStepParams;
  ChooseIdentityVerifyWithPwd: VerifyStepParams;
  IdentityVerifyWithPwd: VerifyStepParams;
  InputPwdAndVerify: VerifyStepParams;
  BindingSuccess: VerifyStepParams;
  ThirdBindSet: undefined;
  MessageSubscribe: undefined;
  SafetyVerifyWay: undefined;
}
