import { useEffect, useEffectEvent, useState } from 'react';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { AccountLockAlert } from '#/components/login/AccountLockAlert';
import type { AccountLock } from '#/core/login/failures';
import { qqLogin, type ThirdLoginOwner, weChatLogin } from '#/core/login/thirdLogin';
import { closeScreen, replaceScreen } from '#/core/navigation/navigate';
import { OneKeyLoginHelper } from '#/core/navigation/OneKeyLoginHelper';
import { OneKeyTask } from '#/core/navigation/params/login';
import type { ScreenProps } from '#/core/navigation/routes';

/** A see-through page on which the one-key login shows a lock, or runs a QQ or WeChat login. */
export function OneKeyLogin({ route: { key, params }, navigation }: ScreenProps<'OneKeyLogin'>) {
  const [lock, setLock] = useState<AccountLock>();
  const [isAwayForHelp, setAwayForHelp] = useState(false);

  function leave() {
    setLock(undefined);
    OneKeyLoginHelper.finishAuthActivity();
    closeScreen(key);
  }

  const owner: ThirdLoginOwner = {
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
    if (params.type === OneKeyTask.QQLogin) void qqLogin(owner);
    if (params.type === OneKeyTask.WeChatLogin) void weChatLogin(owner);
  });
  useEffect(() => act(params.currentTime), [params.currentTime]);

  // Without its alert the page cannot be seen, yet it would take every touch.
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
