import { get, postJson, service } from '#/core/api/service';

export interface UserBaseInfo {
  Nickname?: string;
  /** An address that may lack its scheme. */
  Avatar?: string;
  /** From 0 to 8. */
  Level?: number;
  /** The contact phone. */
  PhoneNum?: string;
}

/** The partner of a user-to-user chat. */
export interface ChatUser {
  UserToken?: string;
  UserName?: string;
  Img?: string;
  IsLogin?: boolean;
  /** Seconds since they signed out. */
  TimeForNowMinusSignoutTime?: number;
}

export const profileApi = service('newuser', {
  baseInfo: get<undefined, UserBaseInfo | null>('/Api/User/UserCenter/GetUserBaseInfo'),
  /** The name of the other member of a user-to-user chat. */
  partnerNickname: get<{ groupId: string }, { Nick?: string } | null>(
    '/Api/IMDialogSetting/UserCenter/GetNickName',
  ),
  /** By their user tokens. */
  chatUsers: postJson<string[], ChatUser[] | null>('/Api/User/UserCenter/GetBatchUserInfo'),
});
