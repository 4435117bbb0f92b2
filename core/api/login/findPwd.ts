import type { BoundWay } from '#/core/api/login/codes';
import type { AuthTwoWay } from '#/core/api/login/login';
import { get, postJson, service } from '#/core/api/service';

interface WayQuery {
  UserName: string;
  VerifyType: '2';
  randstr?: string;
  ticket?: string;
}

interface WayProof {
  FindPwdWayCode: string;
  Way: BoundWay;
  VerifyCode: string;
  IdCardNo: string;
  RealName: string;
}

interface NetworkCardProof {
  BizSeq: string;
  UserName: string;
  CretPwdData?: string;
  IdCardAuthData?: string;
  GraphicVerifyCode: '';
  graphicVerifyCodeTypeForCommon: '';
  VerifyCodeGuid: '';
  Randstr?: string;
  Ticket?: string;
}

export interface NetworkCardConfig {
  OrgId?: string;
  AppId?: string;
}

/** The three flows that end in a new login password. `Pwd` is RSA-encrypted. */
export const findPwdApi = service('login', {
  testPhoneCode: postJson<{ PhoneNo: string; VerifyCode: string }, boolean | null>(
    '/Api/FindPwd/TestFindPwdVerifyCode',
  ),

  ways: get<WayQuery, { Ways?: AuthTwoWay[]; FindPwdWayCode: string } | null>('/Api/FindPwd/GetFindPwdWay'),
  testWayCode: postJson<WayProof, { FindPwdVerfyCode?: string } | null>('/Api/findpwd/TestVerifyCode'),

  /** `PhoneNo` is empty when `VerifyCode` is the `FindPwdVerfyCode` that `testWayCode` returned. */
  reset: postJson<{ Pwd: string; VerifyCode: string; PhoneNo: string }>('/Api/FindPwd/FindPwd'),

  /** Pass an empty object: without one, the device's id is not sent. */
  networkCardConfig: get<object, NetworkCardConfig | null>('/Api/FindPwd/GetNetworkCardConfig'),
  checkNetworkCard: postJson<NetworkCardProof, { Token?: string } | null>('/Api/FindPwd/CheckNetworkCard'),
  resetByNetworkCard: postJson<{ Pwd: string; token: string }>('/Api/FindPwd/FindPwdByNetworkCard'),
});
