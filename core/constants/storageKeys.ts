export const TokenKey = 'TokenKey';
/** A stored, non-blank value means that the user is logged in. */
export const RefreshTokenKey = 'RefreshTokenKey';
/** The account name of whoever logged in last. It outlives their session, so that the next login can tell. */
export const SignedInUserKey = 'SignedInUser';
/** That they were called otherwise before. */
export const RenamedUserKey = 'RenamedUser';
/** Follows an account name; holds the id by which the login service trusts this device for it. */
export const MfaRMIdKey = '$$$***###MfaRMIdKey';
export const RSAPublicKey = 'RSAPublicKey';

/** An id of our own making, where the system gives none. */
export const DeviceUniqueId = 'DeviceUniqueId';
/** "true" once the privacy terms are accepted. Also the name of the event that announces it. */
export const UserFirstAgreeKey = 'UserFirstAgreeKey';
/** The push SDK's device token. */
export const DeviceIDKey = 'DeviceIDKey';
/** The notification that Android handed over before Home could route it. */
export const StoredPushKey = 'UmengPush';
export const AppShowAddDialogKey = 'AppShowAddDialogKey';
/** When the last visit report went out. */
export const UserFirstOpenAppTimeKey = 'UserFirstOpenAppTimeKey';
/** When the notification-permission page last showed, in milliseconds. */
export const APPLY_NOTICE_DATE = 'APPLY_NOTICE_DATE';
export const ShareUrlKey = 'ShareUrlKey';
export const AppActiveState = 'AppActiveState';

export const UserUnreadUnmKey = 'UserUnreadUnmKey';
export const MineUserInfoKey = 'MineUserInfoKey';
export const MineUserFoundInfoKey = 'MineUserFoundInfoKey';
export const HomeTopBackgrundImageKey = 'HomeTopBackgrundImageKey';
export const HomeTopBackgrundImageTopKey = 'HomeTopBackgrundImageTopKey';
export const HomeTopMenusDataKey = 'HomeTopMenusDataKey';
export const HomeBannerDataKey = 'HomeBannerDataKey';
export const HomeNoticeDataKey = 'HomeNoticeDataKey';
export const HomeActiveListDataKey = 'HomeActiveListDataKey';
export const HomeGameListDataKey = 'HomeGameListDataKey';

/** The payments that were sent off and are not known to have arrived. */
export const SentPaymentsKey = 'SentPayments';

export const RobotChatParamsKey = 'RobotChatParamsKey';
export const RobotChatInfoKey = 'RobotChatInfoKeyNew';
export const ChatGoodsNumList = 'ChatGoodsNumList';

/** What belongs to the installation. Everything else that is stored is the user's, and goes when another logs in. */
export const INSTALLATION_KEYS: readonly string[] = [
  RSAPublicKey,
  DeviceUniqueId,
  UserFirstAgreeKey,
  DeviceIDKey,
  AppShowAddDialogKey,
  APPLY_NOTICE_DATE,
  HomeTopBackgrundImageKey,
  HomeTopBackgrundImageTopKey,
  HomeTopMenusDataKey,
  HomeBannerDataKey,
  HomeNoticeDataKey,
  HomeActiveListDataKey,
  HomeGameListDataKey,
];
