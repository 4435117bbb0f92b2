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

export interface AvatarChoice {
  Id: string;
  ImgUrl?: string;
}

/** Everything that one request can change. */
interface ProfileChange {
  UserName: '';
  /** Proves the new contact phone. */
  Code: string;
  NickName: string;
  PhoneNum: string;
  QQ: string;
}

/** Changes nothing. A request replaces the fields that it is about. */
export const SAME_PROFILE: Readonly<ProfileChange> = {
  UserName: '',
  Code: '',
  NickName: '',
  PhoneNum: '*',
  QQ: '*',
};

export const CONTACT_PHONE_PURPOSE = '用户_交易平台_全部_常用手机修改';

/** How the service refuses to say yes or no to a new contact phone. */
export enum ContactPhoneCode {
  Unchanged = 6000,
  NeedsCode = 6001,
}

export const profileApi = service('newuser', {
  baseInfo: get<undefined, UserBaseInfo | null>('/Api/User/UserCenter/GetUserBaseInfo'),
  avatars: get<undefined, AvatarChoice[] | null>('/Api/User/UserCenter/GetAvatars'),
  changeAvatar: get<{ Id: string }>('/Api/User/UserCenter/ChangeAvatar'),
  change: postJson<ProfileChange>('/Api/User/UserCenter/ChangeUserProfile'),
  /** Always refused; the code says what to do next. */
  testContactPhone: get<{ PhoneNum: string }>('/Api/User/UserCenter/ExistsPhone'),
  /** The name of the other member of a user-to-user chat. */
  partnerNickname: get<{ groupId: string }, { Nick?: string } | null>(
    '/Api/IMDialogSetting/UserCenter/GetNickName',
  ),
  /** By their user tokens. */
  chatUsers: postJson<string[], ChatUser[] | null>('/Api/User/UserCenter/GetBatchUserInfo'),
});
