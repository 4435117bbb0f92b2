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
  /** Seconds since the partner signed out. */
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

/** Changes nothing. A request replaces only the fields that it wants to change. */
export const SAME_PROFILE: Readonly<ProfileChange> = {
  UserName: '',
  Code: '',
  NickName: '',
  PhoneNum: '*',
  QQ: '*',
};

export const CONTACT_PHONE_PURPOSE = '用户_交易平台_全部_常用手机修改';

/** The codes with which `testContactPhone` is always refused. */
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
  /** Takes the users' tokens. */
  chatUsers: postJson<string[], ChatUser[] | null>('/Api/User/UserCenter/GetBatchUserInfo'),
});
