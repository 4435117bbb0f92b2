import { get, service } from '#/core/api/service';

export const publicKeyApi = service('login', {
  get: get<undefined, { PublicKey?: string } | null>('/Api/Login/GetPwdRsaPublicKey'),
});
