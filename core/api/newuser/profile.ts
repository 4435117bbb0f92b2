import { get, service } from '#/core/api/service';

export interface UserBaseInfo {
  Nickname?: string;
  /** An address that may lack its scheme. */
  Avatar?: string;
  /** From 0 to 8. */
  Level?: number;
}

export const profileApi = service('newuser', {
  baseInfo: get<undefined, UserBaseInfo | null>('/Api/User/UserCenter/GetUserBaseInfo'),
  /** The name of the other member of a user-to-user chat. */
  partnerNickname: get<{ groupId: string }, { Nick?: string } | null>(
    '/Api/IMDialogSetting/UserCenter/GetNickName',
  ),
});
