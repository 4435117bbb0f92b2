import type { CardType } from '#/core/api/newuser/codes';
import { get, service } from '#/core/api/service';

export interface CertificateStatus {
  /** 0 or false when the user has never applied. */
  IsCertificate: number | boolean;
  /** "已认证", "等待审核" or "认证失败". */
  State?: string;
  CardType?: CardType;
  RealName?: string;
  CardNo?: string;
  FailedReason?: string;
}

/** What the user has entered about themselves. */
export interface RealNameEntries {
  RealName: string;
  CardNo: string;
  CardType: CardType;
  /** Only sent with travel permits, as are the next two fields. */
  BirthDate?: string;
  /** 1 for a man, 2 for a woman. */
  Sex?: number;
  CardImg?: string;
}

export const realNameApi = service('newuser', {
  certificateStatus: get<undefined, CertificateStatus>(
    '/Api/MembersCardCertApply/UserCenter/GetCertificateStatus',
  ),
  lastEntries: get<undefined, Partial<RealNameEntries> | null>(
    '/Api/MembersCardCertApply/UserCenter/GetUserInfo',
  ),
  /** Returns the id with which the entries' face check is started. */
  register: get<RealNameEntries & { Source: string; From: string; ReturnUrl: string }, string>(
    '/Api/MembersCardCertApply/UserCenter/AlipayFaceAuthenticationInitialize',
  ),
  /** Returns the address of the face-check page. */
  faceCheckPage: get<{ certifyId: string; from: string; ReturnUrl: string }, string>(
    '/Api/MembersCardCertApply/UserCenter/AlipayFaceAuthenticationCertify',
  ),
});
