import { get, service } from '#/core/api/service';

export interface CertificateStatus {
  /** 0 when the user has never applied. */
  IsCertificate: number;
  /** "已认证", "等待审核" or "认证失败". */
  State?: string;
  RealName?: string;
}

export const realNameApi = service('newuser', {
  certificateStatus: get<undefined, CertificateStatus>(
    '/Api/MembersCardCertApply/UserCenter/GetCertificateStatus',
  ),
});
