// Payloads are typed in core/events/appEvents.ts. The consent event is `UserFirstAgreeKey`, in storageKeys.ts.

export const UserLoginSuccessNoti = 'UserLoginSuccessNoti';
export const UserLoginOutSuccessNoti = 'UserLoginOutSuccessNoti';
export const UserCancelLoginNoti = 'UserCancelLoginNoti';
export const NewUserRegistration = 'NewUserRegistration';
export const AndroidFirstLogin = 'AndroidFirstLogin';
export const UserInfoChanged = 'UserInfoChanged';
export const OrderPaySuccess = 'OrderPaySuccess';
export const UserUnreadNumChangeNoti = 'UserUnreadNumChangeNoti';
export const RobotChatNews = 'RobotChatNews';
export const ClearChatList = 'ClearChatList';
export const SendRemoteNoti = 'SendRemoteNoti';
export const NavigationMenusSelectMineNoti = 'NavigationMenusSelectMineNoti';
export const TabbarSelectMineNoti = 'TabbarSelectMineNoti';
export const FeeCalulationClearAllGameNoti = 'FeeCalulationClearAllGameNoti';
export const HomeUserHandleAddDialogNoti = 'HomeUserHandleAddDialogNoti';
export const SystemMessageDeleteNoti = 'SystemMessageDeleteNoti';
