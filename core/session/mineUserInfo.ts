import type { AccountInfo } from '#/core/api/login/account';
import type { UserBaseInfo } from '#/core/api/newuser/profile';

/** The user's record, as the Mine tab keeps it under `MineUserInfoKey`. */
export interface MineUserInfo extends UserBaseInfo, Pick<AccountInfo, 'RegeditTime'> {}
