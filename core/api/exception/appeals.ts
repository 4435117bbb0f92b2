import type { Page, PageQuery } from '#/core/api/paging';
import { get, postJson, service } from '#/core/api/service';

/** The `Purpose` of the code that proves the new phone. */
export const NEW_PHONE_PURPOSE = '异常申请_交易平台_全部_手机换绑申诉';

interface AppealCaptcha {
  IsOpen?: boolean;
  TCaptchaConfigAppId?: string;
  TCaptchaConfigAidEncrypted?: string;
}

// An empty text stands for what the user left out. Addresses of related pictures are joined by "|".

interface Appeal {
  UserName: string;
  ApplyReasons: string;
  RelateImgurls: string;
  /** The phone at which the user can be reached. */
  Contract: string;
  Qq: string;
}

export interface UnblockAppeal extends Appeal {
  /** Both are set only if a captcha was asked for. */
  Ticket?: string;
  Randstr?: string;
}

export interface PhoneAppealRequest extends Appeal {
  CurrentMobile: string;
  BindMail: string;
  PayPwd: string;
  RealName: string;
  IdNumber: string;
  BackCardNum: string;
  NewMobileNum: string;
  VerifyCode: string;
  IdFrontImgUrl: string;
  IdBackImgUrl: string;
}

export interface RealNameAppeal {
  OldRealName: string;
  OldIdNumber: string;
  NewRealName: string;
  NewIdNumber: string;
  ApplyReasons: string;
  RelateImgUrls: string;
  OldIdFrontImgUrl: string;
  OldIdBackImgUrl: string;
  NewIdFrontImgUrl: string;
  NewIdBackImgUrl: string;
  handCardImgUrl: string;
  /** Always empty. */
  handCardimgId: string;
  Contract: string;
}

export enum AppealStatus {
  Pending = 0,
  /** With an answer from customer service. */
  Refused = 1,
  Granted = 2,
}

export interface ApplyResultRow {
  /** What the appeal was about, in words. */
  ExceptionType?: string;
  /** Any further state is a refusal without an answer. */
  Status?: number | string;
  CreateTime?: string;
  Result?: string;
}

/** Appeals to customer service. Those of a locked-out user need no login. */
export const appealsApi = service('exception', {
  unblockCaptcha: get<undefined, AppealCaptcha | null>('/Api/Apply/UserCenter/GetConfig'),
  unblock: postJson<UnblockAppeal>('/Api/Apply/UserCenter/UnBlockAccount'),
  modifyBindMobile: postJson<PhoneAppealRequest>('/Api/Apply/UserCenter/ModifyBindMobile'),
  modifyRealName: postJson<RealNameAppeal>('/Api/Apply/UserCenter/ModifyRealName'),
  results: get<PageQuery, Page<ApplyResultRow> | null>('/Api/Apply/UserCenter/GetApplyResultList'),
});
