import type { BoundWay } from '#/core/api/login/codes';
import type { AuthTwoWay, PendingBinding } from '#/core/api/login/login';

/** Why a phone number is asked for. With `ValidateRegCode`, the number activates an account. */
interface PhoneRequest extends PendingBinding {
  Purpose: string;
  ValidateRegCode?: string;
}

/** `code` is the service's handle of the pending check. Only a password login knows the `account`. */
interface SecondStep {
  code: string;
  account?: string;
}

interface ChosenWay {
  bindId: string;
  way: BoundWay;
}

export enum OneKeyTask {
  QQLogin = 1,
  WeChatLogin = 2,
  ShowLock = 3,
}

interface AccountLockInfo {
  type: OneKeyTask;
  reason?: string;
  lockTime?: string;
  /** A new value makes an open page act again. */
  currentTime?: number;
}

export interface LoginParams {
  Login: { isShowCode?: boolean; isAutonomously?: boolean; isShowQuickLogin?: boolean };
  OneKeyLogin: AccountLockInfo;
  ThirdLoginBindPhone: PhoneRequest;
  CodeLoginInputCode: PhoneRequest & { phone: string };
  /** After a one-key login `phone` is empty, and `phoneCode` stands for the number. */
  SetLoginPassword: {
    phone: string;
    encryptCode?: string;
    phoneCode?: string;
    BindingId?: string;
    UnionId?: string;
  };
  LoginVerifyChooseWay: SecondStep;
  LoginVerifySecondStep: SecondStep & ChosenWay;
  PasswordLoginWay: undefined;
  FindPassword: undefined;
  FindPwdByIdCard: undefined;
  FindPasswordFirst: undefined;
  FindPasswordChooseWay: { code: string; datas: AuthTwoWay[] };
  FindPasswordVerify: ChosenWay & { code: string };
  /** The proof is `token` when `isByCard`, else the code; `FindAccountyCode` is the phone that got the code. */
  FindPasswordSetNewPassword: {
    isByCard?: boolean;
    token?: string;
    FindPwdVerfyCode?: string;
    FindAccountyCode?: string;
  };
}
