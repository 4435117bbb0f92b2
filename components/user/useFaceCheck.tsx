import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { useAsk } from '#/components/dialogs/DialogHost';
import { HiddenPayPage } from '#/components/pay/HiddenPayPage';
import { type FaceCheck, openFaceCheck } from '#/core/links/openFaceCheck';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';

/**
 * Returns the function that starts the Alipay app's face check. Pass it the URL that the service has returned:
 *
 *     const page = await call(someApi.startFaceCheck, { from, returnUrl });
 *     if (page.ok) startFaceCheck(page.data, { returnUrl, from });
 *
 * The Alipay app returns the user by a link. While the screen is open, that link opens the next step.
 */
export function useFaceCheck() {
  const navigation = use(NavigationContext);
  const ask = useAsk();
  const stopListening = useRef<() => void>(undefined);
  useEffect(() => () => stopListening.current?.(), []);

  /** Loads the page out of sight, until it starts the Alipay app. */
  async function load(address: string) {
    const hideSpinner = ToastUtil.showLoading();
    await ask(() => <HiddenPayPage page={{ address, visit: 0 }} onHandOff={hideSpinner} />, 'face check');
    hideSpinner();
  }

  /** Does nothing if the user has gone to another screen while the URL was loading. */
  return (address: string | null | undefined, check: FaceCheck) => {
    if (!isFilled(address) || navigation?.isFocused() === false) return;
    stopListening.current = openFaceCheck(address, check, load);
  };
}
