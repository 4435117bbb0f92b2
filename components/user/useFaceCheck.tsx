import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { HiddenPayPage } from '#/components/pay/HiddenPayPage';
import { openFaceCheck } from '#/core/links/openFaceCheck';
import { useHiddenPage } from '#/core/pay/useHiddenPage';
import { isFilled } from '#/core/validation/emptiness';

/**
 * A screen's way to the Alipay app's face check. It draws `faceCheckPage` once, anywhere, and hands the address that
 * its service has answered with to `startFaceCheck`:
 *
 *     const page = await call(someApi.startFaceCheck, { from, ReturnUrl });
 *     if (page.ok) startFaceCheck(page.data, from);
 *
 * The link with which the user comes back is followed for as long as the screen is open, and leads to the next step.
 * `from` is the text that the check was registered under, if its result is asked for by one.
 */
export function useFaceCheck() {
  const navigation = use(NavigationContext);
  const { page, load, hideSpinner } = useHiddenPage();
  const stopListening = useRef<() => void>(undefined);
  useEffect(() => () => stopListening.current?.(), []);

  return {
    /** Does nothing for a user who has gone to another screen while the address was on its way. */
    startFaceCheck(address: string | null | undefined, from?: string) {
      if (!isFilled(address) || navigation?.isFocused() === false) return;
      stopListening.current = openFaceCheck(address, from, load);
    },
    faceCheckPage: <HiddenPayPage page={page} onHandOff={hideSpinner} />,
  };
}
