import { get, postJson, service } from '#/core/api/service';

export interface AccountInfo {
  UserName?: string;
  /** The year of registration. */
  RegeditTime?: number | string;
}

export const accountApi = service('login', {
  info: get<undefined, AccountInfo | null>('/Api/Users/InfoForUserside'),
  mayRename: get<undefined, { IsCan?: boolean } | null>('/Api/LoginUserCenter/IsCanUpdateUserName'),
  rename: postJson<{ UserName: string }>('/Api/LoginUserCenter/UpdateUserName'),
  signOut: postJson<{ RefreshToken: string; ClientType: string; equipmentId?: string }>(
    '/api/login/SignoutByRefreshToken',
  ),
});
