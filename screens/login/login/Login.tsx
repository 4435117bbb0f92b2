/*
 * Hosts the code and password tabs above the QQ and WeChat logins. Both tabs report the agreement
 * box through setAgreed, and loginWith reads that state before it starts a third-party login. An
 * account lock found on that path goes into lock, which drives the dialog at the end.
 */
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AccountLockAlert } from '#/components/login/AccountLockAlert';
import { CommonTransparent, CommonWhite } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { space } from '#/core/constants/theme';
import { useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';
import type { AccountLock } from '#/core/login/failures';
import { qqLogin, weChatLogin } from '#/core/login/thirdLogin';
import { markFront, pushScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { FormFrame } from '#/screens/login/parts/FormPage';
import { BrandMark, LoginBackdrop } from './art';
import { CodeLogin } from './CodeLogin';
import { PasswordLogin } from './PasswordLogin';
import { ThirdParties } from './ThirdParties';

export function Login({ route, navigation }: ScreenProps<'Login'>) {
  // Read on the first render alone, so a later change of the route parameter does not switch tabs.
  // Without parameters the password tab opens.
  const [showsCode, setShowsCode] = useState(route.params?.isShowCode === true);
  // The last state of the agreement box on either tab. Switching tabs clears the box, but not this state: QQ and WeChat
  // use it.
  const [hasAgreed, setAgreed] = useState(false);
  const [lock, setLock] = useState<AccountLock>();
  // The work is passed in at call time, so QQ and WeChat share one lock: while either is busy,
  // loginWith ignores a press on the other.
  const withLock = useSubmitLock((isStillThere, work: Work) => work(isStillThere));
  const { top } = useSafeAreaInsets();

  // A transparent header lets the backdrop reach the top of the screen. The root view's padding,
  // top inset plus bar height, then keeps the form below the bar.
  useLayoutEffect(() => navigation.setOptions({ headerTransparent: true }), [navigation]);

  function loginWith(thirdParty: typeof qqLogin) {
    if (!hasAgreed) return ToastUtil.showText('请先勾选用户协议');
    if (withLock.busy) return;
    // Taken before the login starts, so that onUnbound can later drop the bind-phone screen if the
    // user has moved on.
    const isStillThere = markFront();
    void thirdParty({
      withLock,
      onLocked: setLock,
      onUnbound: (params) => isStillThere() && pushScreen('ThirdLoginBindPhone', params),
    });
  }

  return (
    <View style={[styles.screen, { paddingTop: top + topBarHeight }]}>
      <LoginBackdrop />
      <FormFrame background={CommonTransparent} style={styles.content}>
        <BrandMark />
        {showsCode ? (
          <CodeLogin passwordLogin={() => setShowsCode(false)} ruleSelect={setAgreed} />
        ) : (
          <PasswordLogin codeLogin={() => setShowsCode(true)} ruleSelect={setAgreed} />
        )}
        <ThirdParties onQQ={() => loginWith(qqLogin)} onWeChat={() => loginWith(weChatLogin)} />
      </FormFrame>
      <AccountLockAlert lock={lock} onClose={() => setLock(undefined)} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonWhite },
  content: { paddingTop: space.lg, paddingBottom: 0 },
});
