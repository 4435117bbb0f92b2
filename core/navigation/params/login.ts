export interface LoginParams {
  Login: { isShowCode?: boolean; isAutonomously?: boolean; isShowQuickLogin?: boolean };
  FindPassword: undefined;
  FindPasswordFirst: undefined;
  FindPasswordChooseWay: undefined;
  FindPasswordSetNewPassword: undefined;
  FindPasswordVerify: undefined;
  SetLoginPassword: {
    phone: string;
    encryptCode?: string;
    phoneCode?: string;
    BindingId?: string;
    UnionId?: string;
  };
  CodeLoginInputCode: undefined;
  LoginVerifyChooseWay: { code: string };
  LoginVerifySecondStep: undefined;
  ThirdLoginBindPhone: {
    Purpose: string;
    ValidateRegCode?: string;
    Way?: string | number;
    BindingId?: string;
    UnionId?: string;
  };
  OneKeyLogin: { type: number; reason?: string; lockTime?: string; currentTime?: number };
  PasswordLoginWay: undefined;
  FindPwdByIdCard: undefined;
}
