import type { CaptchaConfig } from '#/core/api/captcha';
import { get, post, service } from '#/core/api/service';

interface FaceAppeal {
  /** Any name by which the user logs in. */
  UserName: string;
  RealName: string;
  IdNumber: string;
  ApplyReasons: string;
  Ticket: string;
  Randstr: string;
}

/** Changes a lost phone after a face check. None of these requests needs a login. */
export const faceAppealApi = service('exception', {
  /** The captcha is always needed, so the answer does not say whether it is. */
  captcha: get<undefined, Omit<CaptchaConfig, 'IsNeedGraphicVerifyCode'> | null>(
    '/Api/Apply/UserCenter/GetModifyMobileConfig',
  ),
  file: post<FaceAppeal, { ApplyId?: string } | null>('/Api/Apply/UserCenter/SaveBindMobileData'),
  /** `Token` is that of the passed face check. */
  changePhone: post<{ NewMobileNum: string; VerifyCode: string; Token: string }, boolean | null>(
    '/Api/Apply/UserCenter/ModifyBindMobileAlipay',
  ),
});
