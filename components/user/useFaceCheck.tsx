import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { HiddenPayPage } from '#/components/pay/HiddenPayPage';
import { type FaceCheck, openFaceCheck } from '#/core/links/openFaceCheck';
import { useHiddenPage } from '#/core/pay/useHiddenPage';
import { isFilled } from '#/core/validation/emptiness';

/**
 * A screen's way to the Alipay app's face check. It draws `faceCheckPage` once, anywhere, and hands the address that
 * its service has answered with to `startFaceCheck`:
 *
 *     const page = await call(someApi.startFaceCheck, { from, returnUrl });
 *     if (page.ok) startFaceCheck(page.data, { returnUrl, from });
 *
 * The link with which the user comes back is followed for as long as the screen is open, and leads to the next step.
 */
export function useFaceCheck() {
  const navigation = use(NavigationContext);
  const { page, load, hideSpinner } = useHiddenPage();
  const stopListening = useRef<() => void>(undefined);
  useEffect(() => () => stopListening.current?.(), []);

  return {
    /** Does nothing for a user who has gone to another screen while the address was on its way. */
    startFaceCheck(address: string | null | undefined, check: FaceCheck) {
      if (!isFilled(address) || navigation?.isFocused() === false) return;
      stopListening.current = openFaceCheck(address, check, load);
    },
    faceCheckPage: <HiddenPayPage page={page} onHandOff={hideSpinner} />,
  };
}
