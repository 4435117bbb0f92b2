import { useEffect } from 'react';
import { profileApi } from '#/core/api/newuser/profile';
import { MineUserInfoKey } from '#/core/constants/storageKeys';
import { device } from '#/core/platform/device';
import { isInstalledAtLeast } from '#/core/platform/installation';
import { sdk } from '#/core/platform/sdk/sdk';
import { storage } from '#/core/platform/storage';
import type { CallOptions } from '#/core/request/FetchManager';
import { LoginTool } from '#/core/session/LoginTool';
import { loadAccount } from '#/core/session/loadAccount';
import type { MineUserInfo } from '#/core/session/mineUserInfo';
import { isFilled } from '#/core/validation/emptiness';
import { asRecord, useCached } from '#/screens/home/parts/useCached';
import { answerFor, askForUser } from './askForUser';

async function nameUserInCrashReports() {
  if (device.os !== 'android' || !isInstalledAtLeast('4.0.6') || !(await LoginTool.getRefreshToken())) return;
  const username = (await storage.getJson<MineUserInfo>(MineUserInfoKey))?.Nickname;
  if (username) sdk.scriptCrash.setUser({ username });
}

export function useUserRecord() {
  const record = useCached(MineUserInfoKey, asRecord<MineUserInfo>(), LoginTool.getRefreshToken);
  useEffect(() => void nameUserInCrashReports(), []);

  async function load(options?: CallOptions) {
    const profile = await askForUser(profileApi.baseInfo, options);
    if (!profile.ok || !profile.data) return profile;
    const base = profile.data;
    record.show(base);

    const account = await answerFor(loadAccount(options));
    if (!account.ok || !account.data) return account;
    const { UserName, RegeditTime } = account.data;
    record.keep({ ...base, Nickname: isFilled(base.Nickname) ? base.Nickname : UserName, RegeditTime });
    void nameUserInCrashReports();
    return account;
  }

  return { value: record.value, load, forget: record.forget };
}
