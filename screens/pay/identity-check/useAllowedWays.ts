import { payInfoApi } from '#/core/api/newpay/payInfo';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { VerifyScene, verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { jointStatus, useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import { IDENTITY_WAYS } from './ways';

/** The ways to verify that the account allows, each with its masked phone or e-mail. Each answer can only add ways. */
export function useAllowedWays() {
  const email = useLoad((options) => call(bindingsApi.isBound, { Way: BindingWay.Email }, options));
  const password = useLoad((options) => call(payInfoApi.hasPayPassword, undefined, options));
  const isSet = Boolean(password.data?.IsSet);
  // Adding a card has no verification scene of its own, so it uses that of the pay password.
  const AppId = isSet ? VerifyScene.ChangePayPassword : VerifyScene.SetPayPassword;
  const listed = useLoad((options) => call(verifyWaysApi.list, { AppId }, options), {
    key: AppId,
    enabled: password.status === 'ready',
  });

  const remarks = new Map<number | undefined, string | undefined>();
  if (email.data?.IsBinding) remarks.set(VerifyWay.Email, email.data.BindingID);
  if (isSet) remarks.set(VerifyWay.PayPassword, undefined);
  for (const { Way, Remark } of listed.data ?? []) remarks.set(Way, Remark);

  const loads = [email, password, listed];
  return {
    ways: Object.values(IDENTITY_WAYS)
      .filter(({ way }) => remarks.has(way))
      .map(({ key, name, way, sendWay }) => ({ key, name, remark: (sendWay && remarks.get(way)) ?? '' })),
    status: jointStatus(loads),
    retry() {
      for (const load of loads) if (load.status === 'failed') load.reload();
    },
  };
}
