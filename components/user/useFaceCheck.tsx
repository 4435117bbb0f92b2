import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { useAsk } from '#/components/dialogs/DialogHost';
import { HiddenPayPage } from '#/components/pay/HiddenPayPage';
import { type FaceCheck, openFaceCheck } from '#/core/links/openFaceCheck';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';

/**
 * Gives the way to the Alipay app's face check, which takes the address that its service has answered with:
 *
 *     const page = await call(someApi.startFaceCheck, { from, returnUrl });
 *     if (page.ok) startFaceCheck(page.data, { returnUrl, from });
 *
 * The link with which the user comes back is followed for as long as the screen is open, and leads to the next step.
 */
export function useFaceCheck() {
  const navigation = use(NavigationContext);
  const ask = useAsk();
  const stopListening = useRef<() => void>(undefined);
  useEffect(() => () => stopListening.current?.(), []);

  /** The page works out of sight until it starts the Alipay app. */
  async function load(address: string) {
    const hideSpinner = ToastUtil.showLoading();
    await ask(() => <HiddenPayPage page={{ address, visit: 0 }} onHandOff={hideSpinner} />, 'face check');
    hideSpinner();
  }

  /** Does nothing for a user who has gone to another screen while the address was on its way. */
  return (address: string | null | undefined, check: FaceCheck) => {
    if (!isFilled(address) || navigation?.isFocused() === false) return;
    stopListening.current = openFaceCheck(address, check, load);
  };
}
