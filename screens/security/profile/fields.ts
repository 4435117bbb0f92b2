import { accountApi } from '#/core/api/login/account';
import { profileApi, SAME_PROFILE } from '#/core/api/newuser/profile';
import type { RootStackParams } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import { storeUserName } from '#/core/session/tokens';
import { hasLength, isInteger } from '#/core/validation/texts';

interface ProfileField {
  placeholder: string;
  isRight(text: string): boolean;
  wrong: string;
  save(text: string): Promise<Outcome<unknown>>;
}

async function rename(UserName: string) {
  const renamed = await call(accountApi.rename, { UserName });
  if (renamed.ok) await storeUserName(UserName);
  return renamed;
}

/** The fields that `UserBaseInfoSetting` edits, one at a time. */
export const FIELDS: Record<RootStackParams['UserBaseInfoSetting']['type'], ProfileField> = {
  SetUserName: {
    placeholder: '请输入用户名',
    isRight: (text) => /^\w{4,20}$/.test(text),
    wrong: '用户名格式不正确',
    save: rename,
  },
  SetNickName: {
    placeholder: '请输入昵称',
    isRight: (text) => hasLength(text, 2, 20),
    wrong: '昵称格式不正确',
    save: (NickName) => call(profileApi.change, { ...SAME_PROFILE, NickName }),
  },
  SetQQ: {
    placeholder: '请输入常用联系QQ',
    isRight: (text) => isInteger(text, 5, 15),
    wrong: 'QQ号码格式不正确',
    save: (QQ) => call(profileApi.change, { ...SAME_PROFILE, QQ }),
  },
};
