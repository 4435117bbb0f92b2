export const TokenKey = 'TokenKey';
/** A stored, non-blank value means that the user is logged in. */
export const RefreshTokenKey = 'RefreshTokenKey';
/**
 * The account name of the last user. Kept after a logout, so that the next login can tell whether another user logs in.
 */
export const SignedInUserKey = 'SignedInUser';
/** The last change of the account's name, for the other tabs of a browser. */
export const RenamedUserKey = 'RenamedUser';
/** Appended to an account name, for the id by which the login service trusts this device. */
export const MfaRMIdKey = '$$$***###MfaRMIdKey';
export const RSAPublicKey = 'RSAPublicKey';

/** An id that the app generates where the system provides none. */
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

/** The submitted payments, each until it is paid and the user has seen the result. */
export const SentPaymentsKey = 'SentPayments';

export const RobotChatParamsKey = 'RobotChatParamsKey';
export const RobotChatInfoKey = 'RobotChatInfoKeyNew';
export const ChatGoodsNumList = 'ChatGoodsNumList';

/**
 * Keys that belong to the installation. All other data belongs to the user, and is deleted when another user logs in.
 * Only the ids of trusted devices (`MfaRMIdKey`) stay too.
 */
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
