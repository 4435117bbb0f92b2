import { payInfoApi } from '#/core/api/newpay/payInfo';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { VerifyScene, verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { jointStatus, useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import { IDENTITY_WAYS } from './ways';

/** The ways that the account allows, each with its masked address. Every answer can only add to them. */
export function useAllowedWays() {
  const email = useLoad((options) => call(bindingsApi.isBound, { Way: BindingWay.Email }, options));
  const password = useLoad((options) => call(payInfoApi.hasPayPassword, undefined, options));
  const isSet = Boolean(password.data?.IsSet);
  // Adding a card has no scene of its own: it is guarded as the pay password is.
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
