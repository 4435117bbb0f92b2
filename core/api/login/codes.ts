// One number means different things at different endpoints, so each endpoint has codes of its own.

export enum PasswordLoginCode {
  Locked = 6010,
  Inactive = 6011,
  SecondStep = 6013,
}

/** The codes of the login by SMS code and of the one-key login. */
export enum PhoneLoginCode {
  WrongCode = 6005,
  ExpiredCode = 6006,
  Locked = 6007,
  SecondStep = 6009,
  /** Only the one-key login acts on this one and the next. */
  AlsoLocked = 6010,
  Inactive = 6011,
  Unregistered = 6013,
}

export enum ThirdLoginCode {
  Locked = 6006,
  Unbound = 6008,
}

/** The account's cancellation is pending. The same request with `ConfirmToken` revokes it. */
export const CANCELLATION_PENDING = 9001;

/** What a code is sent for. It is valid for nothing else. */
export enum CodePurpose {
  Login = '登录_交易平台_RN_手机号登录',
  Activation = '登录_交易平台_RN_激活账号',
  SecondStep = '登录_交易平台_RN_二次验证',
  Recovery = '登录_交易平台_全部_找回密码',
}

/** The bound contacts by which users can prove that an account is theirs. */
export enum BoundWay {
  Phone = 4,
  Email = 5,
}
