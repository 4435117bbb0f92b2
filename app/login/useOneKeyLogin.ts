import { useEffect, useEffectEvent, useState } from 'react';
import { ONE_KEY_REACTIONS } from '#/app/login/oneKeyOutcomes';
import { BoundWay } from '#/core/api/login/codes';
import { loginApi } from '#/core/api/login/login';
import { ClientType } from '#/core/constants/build';
import { UserCancelLoginNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { completeLogin } from '#/core/login/completeLogin';
import { type AccountLock, routeFailure } from '#/core/login/failures';
import { qqLogin, weChatLogin } from '#/core/login/thirdLogin';
import { useCancellation } from '#/core/login/useCancellation';
import { cancelUnlessUnderWay } from '#/core/navigation/loginEntry';
import { currentRouteName, goBack, markFront, navigateTo } from '#/core/navigation/navigate';
import { ONE_KEY_SUCCESS, OneKeyLoginHelper, PageEvent } from '#/core/navigation/OneKeyLoginHelper';
import { device } from '#/core/platform/device';
import { generateUserEqumentId } from '#/core/platform/installation';
import { sdk } from '#/core/platform/sdk/sdk';
import type { OneKeyStatus } from '#/core/platform/sdk/types';
import { call } from '#/core/request/call';
import { LoginTool } from '#/core/session/LoginTool';
import { markSession } from '#/core/session/tokens';
import { isRecord, parseJson } from '#/core/text/json';

/** The carrier's page can report one press several times. */
const LOGIN_THROTTLE_MS = 3000;

const cancelLogin = () => appEvents.emit(UserCancelLoginNoti);

function closeLoginScreen() {
  if (currentRouteName() === 'Login') goBack();
}

async function exchange(FlashToken: string, ConfirmToken: string | undefined) {
  closeLoginScreen();
  const equipment = await generateUserEqumentId();
  const outcome = await call(
    loginApi.byPhoneNo,
    {
      PhoneNo: '',
      ClientType,
      Purpose: '',
      IsWap: false,
      VerfyCode: '',
      Way: String(BoundWay.Phone),
      BindingId: '',
      UnionId: '',
      FlashToken,
      EquipmentCode: equipment,
      ClientId: equipment,
      ConfirmToken,
    },
    { quiet: true },
  );
  // Without an answer, the carrier's page stays open, so that the user can try again.
  if (outcome.ok || outcome.kind === 'refusal') OneKeyLoginHelper.finishAuthActivity();
  return outcome;
}

/** Handles the choice on the carrier's page: log in with the phone's own number, QQ, WeChat or another way. */
export function useOneKeyLogin() {
  const [lock, setLock] = useState<AccountLock>();
  const cancellation = useCancellation({ remembers: false });

  const loginAction = useThrottledPress(async (flashToken: string) => {
    const isOvertaken = markSession();
    const login = await cancellation.send((ConfirmToken) => exchange(flashToken, ConfirmToken));
    if (login?.ok) await completeLogin(login.data);
    else if (login) routeFailure(login, ONE_KEY_REACTIONS, cancelLogin);
    else if (!(await isOvertaken())) cancelLogin();
  }, LOGIN_THROTTLE_MS);

  async function goOnWith(thirdParty: typeof qqLogin) {
    OneKeyLoginHelper.finishAuthActivity();
    const isStillThere = markFront();
    await thirdParty({
      onLocked: setLock,
      onUnbound: (params) => isStillThere() && navigateTo('ThirdLoginBindPhone', params),
    });
    if (!(await LoginTool.getRefreshToken())) cancelUnlessUnderWay();
  }

  function loginWith(token: unknown) {
    if (typeof token === 'string' && token !== '') loginAction(token);
  }

  const onStatus = useEffectEvent(({ type, code, result, token, isAutonomously }: OneKeyStatus) => {
    if (device.os !== 'android') return loginWith(token);
    const succeeded = Number(code) === ONE_KEY_SUCCESS;

    switch (type) {
      case PageEvent.Opened:
        return succeeded ? closeLoginScreen() : navigateTo('Login', { isAutonomously });
      case PageEvent.Result: {
        if (!succeeded) return;
        const answer = parseJson(result);
        return loginWith(isRecord(answer) && answer.token);
      }
      case PageEvent.OtherWay:
        navigateTo('Login', { isAutonomously, isShowQuickLogin: true });
        return OneKeyLoginHelper.finishAuthActivity();
      case PageEvent.QQ:
        return goOnWith(qqLogin);
      case PageEvent.WeChat:
        return goOnWith(weChatLogin);
    }
  });
  useEffect(() => sdk.on('getOpenLoginAuthStatus', (status) => onStatus(status)), []);

  return { lock, hideLock: () => setLock(undefined), cancellationAlert: cancellation.alert };
}
