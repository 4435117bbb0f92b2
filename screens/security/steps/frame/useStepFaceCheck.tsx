import { useFaceCheck } from '#/components/user/useFaceCheck';
import { faceCheckApi } from '#/core/api/newuser/faceCheck';
import { FaceGuarded, faceNeedApi } from '#/core/api/securityverify/faceNeed';
import { AppScheme, ClientType } from '#/core/constants/build';
import { type LoadOptions, useLoad } from '#/core/hooks/useLoad';
import { generateUserEqumentId } from '#/core/platform/installation';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** The check is registered under `prefix` and a token. Its link back to the app has the path `returnPath`. */
const CHECKS = {
  [FaceGuarded.Phone]: { prefix: 'thirdbind', returnPath: 'alipayAuthThirdBind' },
  [FaceGuarded.PayPassword]: { prefix: 'newpay', returnPath: 'alipayAuthChangePayPwd' },
};

/** Whether the change needs a face check, and the check itself. */
export function useStepFaceCheck(operationType: FaceGuarded, setup?: LoadOptions) {
  const startFaceCheck = useFaceCheck();
  async function ask(options?: CallOptions) {
    const clientId = await generateUserEqumentId();
    return call(faceNeedApi.ask, { clientType: ClientType, clientId, operationType }, options);
  }
  const need = useLoad(ask, setup);

  async function checkFace() {
    const hideSpinner = ToastUtil.showLoading();
    // Each check gets a token of its own: an earlier one may be missing, spent or out of date.
    const asked = await ask();
    if (asked.ok) {
      const { prefix, returnPath } = CHECKS[operationType];
      // Where no face check is due there may be no token, and the service decides.
      const from = `${prefix}-${asked.data?.Token ?? ''}`;
      const returnUrl = `${AppScheme}://${returnPath}`;
      const page = await call(faceCheckApi.startStep, { from, returnUrl });
      if (page.ok) startFaceCheck(page.data, { returnUrl, from });
    }
    hideSpinner();
  }

  return { need, checkFace };
}
