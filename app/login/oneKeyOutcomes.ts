import { CodePurpose, PhoneLoginCode } from '#/core/api/login/codes';
import type { LoginFailureData } from '#/core/api/login/login';
import { lockOf, type Reactions } from '#/core/login/failures';
import { navigateTo } from '#/core/navigation/navigate';
import { OneKeyTask } from '#/core/navigation/params/login';

/** Gives the carrier's page the time to close before the next screen opens. */
const FOLLOW_UP_DELAY_MS = 500;

const soon = (open: (data: LoginFailureData) => void) => (data: LoginFailureData) =>
  void setTimeout(() => open(data), FOLLOW_UP_DELAY_MS);

const showLock = soon((data) => {
  const { reason, date } = lockOf(data);
  navigateTo('OneKeyLogin', { type: OneKeyTask.ShowLock, reason, lockTime: date, currentTime: Date.now() });
});

export const ONE_KEY_REACTIONS: Reactions = {
  [PhoneLoginCode.Locked]: showLock,
  [PhoneLoginCode.AlsoLocked]: showLock,
  [PhoneLoginCode.SecondStep]: soon(({ AuthTwoPageCode = '' }) =>
    navigateTo('LoginVerifyChooseWay', { code: AuthTwoPageCode }),
  ),
  [PhoneLoginCode.Inactive]: soon(({ ValidateRegCode }) =>
    navigateTo('ThirdLoginBindPhone', { Purpose: CodePurpose.Activation, ValidateRegCode }),
  ),
  [PhoneLoginCode.Unregistered]: soon(({ EncryptCode, EncryptPhoneNume }) =>
    navigateTo('SetLoginPassword', {
      phone: '',
      encryptCode: EncryptCode,
      BindingId: '',
      UnionId: '',
      phoneCode: EncryptPhoneNume,
    }),
  ),
};
