import { useState } from 'react';
import { VerifyWay, verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { type VerifyScene, type VerifyWayRow, verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, hasNoAnswer, type Outcome } from '#/core/request/outcome';
import type { IdentityScene } from './scenes';

/** The ways to verify for which the screens have an input field. */
const SUPPORTED_WAYS: unknown[] = [VerifyWay.Phone, VerifyWay.PayPassword];

/** The user's default way to verify, or else the first that the scene offers. */
async function getDefaultWay(
  appId: VerifyScene,
  options: CallOptions,
): Promise<Outcome<VerifyWayRow | undefined>> {
  const ways = await call(verifyWaysApi.list, { appId }, options);
  if (!ways.ok) return ways;
  const configuration = await call(verifyConfigurationApi.getDefault, undefined, { ...options, quiet: true });
  if (hasNoAnswer(configuration)) return configuration;
  // Where there is no default, the user can go on with the pay password.
  const wanted = dataOrNull(configuration)?.DefaultWay ?? VerifyWay.PayPassword;
  const offered = (ways.data ?? []).filter(({ Way }) => SUPPORTED_WAYS.includes(Way));
  return { ok: true, data: offered.find(({ Way }) => Way === wanted) ?? offered[0] };
}

/** The code or password that a buyer enters to see protected order data. The request for the data verifies it. */
export function useIdentityCheck(scene: IdentityScene) {
  const lookup = useLoad((options) => getDefaultWay(scene.appId, options));
  const found = lookup.data;
  const way = (found?.Way as VerifyWay | undefined) ?? scene.startingWay;
  const isByCode = way === VerifyWay.Phone;

  // A pay password typed before the way to verify was known must not show in the unmasked code field.
  const [typed, setTyped] = useState({ isByCode, text: '' });
  const entry = typed.isByCode === isByCode ? typed.text : '';

  return {
    scene,
    way,
    isByCode,
    wayName: isByCode ? '手机验证码' : '支付密码',
    /** The bound phone, masked. */
    remark: found?.Remark ?? '',
    entry,
    enter: (text: string) => setTyped({ isByCode, text }),
    /** Loads the way to verify again if it is missing. Call when a press needed it, or was refused without it. */
    retryWay: () => found === undefined && lookup.reload(),
    isComplete: entry.length >= scene.minLength,
  };
}

export type IdentityCheck = ReturnType<typeof useIdentityCheck>;
