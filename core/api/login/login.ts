import type { SessionTokens } from '#/core/api/login/session';
import type { ChannelReport } from '#/core/api/report/channel';
import { get, postJson, service } from '#/core/api/service';

export interface LoginResult extends SessionTokens {
  /** The trusted-device id; only from a second step that asked for one. */
  MfaRMId?: string;
}

/** The `ResultData` of a refused login. Its code tells which fields are filled. */
export interface LoginFailureData {
  AuthTwoPageCode?: string;
  LockRemark?: string;
  LockExpirationDate?: string;
  ValidateRegCode?: string;
  EncryptCode?: string;
  EncryptPhoneNume?: string;
  ConfirmToken?: string;
  Way?: string | number;
  BindingID?: string;
  UnionID?: string;
}

/** A QQ or WeChat identity that is to be bound to an account. */
export interface PendingBinding {
  Way?: string | number;
  BindingId?: string;
  UnionId?: string;
}

export interface AuthTwoWay {
  /** A `BoundWay`, perhaps as text; there are other ways, which the app does not offer. */
  Way: number | string;
  /** The phone number or e-mail address, masked. */
  BindingId: string;
}

export interface RegistrationRedPacket {
  FaceValue: number;
  RedPacketName: string;
  MinPayAmount?: number;
}

interface Attempt {
  ClientType: string;
  ConfirmToken?: string;
}

interface PasswordLogin extends Attempt {
  UserName: string;
  /** RSA-encrypted. */
  Password: string;
  graphicVerifyCodeTypeForCommon: '2';
  MfaRMId: string;
  IsWap?: true;
  Randstr?: string;
  Ticket?: string;
}

interface PhoneLogin extends Attempt, PendingBinding {
  PhoneNo: string;
  Purpose: string;
  VerfyCode: string;
  /** The carrier's proof of the number. With it, the fields below are set and those above are empty. */
  FlashToken?: string;
  IsWap?: false;
  EquipmentCode?: string;
  ClientId?: string;
}

interface SecondStep extends Attempt {
  Purpose: string;
  MemberCode: string;
  SendWay: string;
  VerfyCode: string;
  IdCardNo: string;
  RealName: string;
  IsCheckMfaRMId: boolean;
}

interface Activation {
  Purpose: string;
  ValidateRegCode: string;
  PhoneNo: string;
  VerfyCode: string;
  ClientType: string;
}

interface Registration extends ChannelReport, Omit<PendingBinding, 'Way'> {
  PhoneNo: string;
  ClientType: string;
  EncryptCode?: string;
  /** RSA-encrypted. */
  Password: string;
  /** The referral code. */
  RegCode: string;
  EncryptPhoneNume?: string;
}

interface ThirdLogin {
  ToUrl?: string;
  Token?: string;
  ClientType: string;
  IsWap: boolean;
  IsSafeBase64?: boolean;
}

export const loginApi = service('login', {
  byUserName: postJson<PasswordLogin, LoginResult>('/Api/Login/GetTokenByUserName'),
  byPhoneNo: postJson<PhoneLogin, LoginResult>('/Api/Login/GetTokenByPhoneNo'),
  byThirdParty: get<ThirdLogin, LoginResult>('/Api/Login/ThirdPartyBindingRedirect'),
  authTwoWays: get<{ MemberCode: string }, AuthTwoWay[] | null>('/Api/Login/GetAuthTwoWay'),
  byAuthTwo: postJson<SecondStep, LoginResult>('/Api/Login/GetTokenByAuthTwo'),
  activate: postJson<Activation, LoginResult>('/Api/Reg/ValidateReg'),
  register: postJson<Registration, LoginResult>('/Api/Login/GetTokenByPhoneNoNoBinding'),
  redPackets: get<undefined, RegistrationRedPacket[] | null>('/Api/Reg/GetRegUserRedPacket'),
});
