import { useEffect, useEffectEvent, useState } from 'react';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { AccountLockAlert } from '#/components/login/AccountLockAlert';
import type { AccountLock } from '#/core/login/failures';
import { qqLogin, type ThirdLoginHost, weChatLogin } from '#/core/login/thirdLogin';
import { closeScreen, replaceScreen } from '#/core/navigation/navigate';
import { OneKeyLoginHelper } from '#/core/navigation/OneKeyLoginHelper';
import { OneKeyTask } from '#/core/navigation/params/login';
import type { ScreenProps } from '#/core/navigation/routes';

/** A transparent page for the one-key login. It shows that an account is locked, or runs a QQ or WeChat login. */
export function OneKeyLogin({ route: { key, params }, navigation }: ScreenProps<'OneKeyLogin'>) {
  const [lock, setLock] = useState<AccountLock>();
  const [isAwayForHelp, setAwayForHelp] = useState(false);

  function leave() {
    setLock(undefined);
    OneKeyLoginHelper.finishAuthActivity();
    closeScreen(key);
  }

  const host: ThirdLoginHost = {
    onRefused: leave,
    onLocked: setLock,
    onUnbound(binding) {
      OneKeyLoginHelper.finishAuthActivity();
      replaceScreen(key, 'ThirdLoginBindPhone', binding);
    },
  };

  const act = useEffectEvent((_openedAt: number | undefined) => {
    setAwayForHelp(false);
    if (params.type === OneKeyTask.ShowLock)
      setLock({ reason: params.reason ?? '', date: params.lockTime ?? '' });
    if (params.type === OneKeyTask.QQLogin) void qqLogin(host);
    if (params.type === OneKeyTask.WeChatLogin) void weChatLogin(host);
  });
  useEffect(() => act(params.currentTime), [params.currentTime]);

  // Close the page when the user returns from help. Without its alert, the page is invisible but would catch every
  // touch.
  useEffect(() => {
    if (isAwayForHelp) return navigation.addListener('focus', () => closeScreen(key));
  }, [isAwayForHelp, navigation, key]);

  function onHelp() {
    setLock(undefined);
    setAwayForHelp(true);
  }

  return (
    <>
      <FocusAwareStatusBar barStyle="dark-content" />
      <AccountLockAlert lock={lock} onClose={leave} onHelp={onHelp} />
    </>
  );
}
