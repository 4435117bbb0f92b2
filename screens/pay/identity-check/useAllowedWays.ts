import { useEffect, useState } from 'react';
import { payInfoApi } from '#/core/api/newpay/payInfo';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { VerifyScene, verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { IDENTITY_WAYS } from './ways';

type Allow = (way: number | undefined, remark?: string) => void;

async function askEmailBinding(allow: Allow) {
  const email = dataOrNull(await call(bindingsApi.isBound, { Way: BindingWay.Email }));
  if (email?.IsBinding) allow(VerifyWay.Email, email.BindingID);
}

async function getVerifyWay(allow: Allow) {
  const password = await call(payInfoApi.hasPayPassword);
  if (!password.ok) return;
  const isSet = Boolean(password.data?.IsSet);
  if (isSet) allow(VerifyWay.PayPassword);

  // Adding a card has no scene of its own: it is guarded as the pay password is.
  const AppId = isSet ? VerifyScene.ChangePayPassword : VerifyScene.SetPayPassword;
  const rows = dataOrNull(await call(verifyWaysApi.list, { AppId }));
  for (const { Way, Remark } of rows ?? []) allow(Way, Remark);
}

/** The ways that the account allows, each with its masked address. Every answer can only add to them. */
export function useAllowedWays() {
  const [remarks, setRemarks] = useState<Record<number, string>>({});

  const load = useStableCallback(() => {
    const allow: Allow = (way = VerifyWay.None, remark) =>
      setRemarks((known) => ({ ...known, [way]: remark ?? '' }));
    askEmailBinding(allow);
    getVerifyWay(allow);
  });
  useEffect(load, [load]);
  // It may have failed for want of a session.
  useAppEvent(UserLoginSuccessNoti, load);

  return Object.values(IDENTITY_WAYS)
    .filter(({ way }) => way in remarks)
    .map(({ key, name, way, sendWay }) => ({ key, name, remark: (sendWay && remarks[way]) ?? '' }));
}
