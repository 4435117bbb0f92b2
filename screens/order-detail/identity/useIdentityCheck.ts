import { useState } from 'react';
import { VerifyWay, verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { type VerifyScene, type VerifyWayRow, verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, isUnheard, type Outcome } from '#/core/request/outcome';
import type { IdentityScene } from './scenes';

/** The ways that the screens have an entry for. */
const ENTERED: unknown[] = [VerifyWay.Phone, VerifyWay.PayPassword];

/** The user's default way, or else the first that the scene offers. */
async function getDefaultWay(
  appId: VerifyScene,
  options: CallOptions,
): Promise<Outcome<VerifyWayRow | undefined>> {
  const ways = await call(verifyWaysApi.list, { appId }, options);
  if (!ways.ok) return ways;
  const configuration = await call(verifyConfigurationApi.getDefault, undefined, { ...options, quiet: true });
  if (isUnheard(configuration)) return configuration;
  // Where there is no default, the user can go on with the pay password.
  const wanted = dataOrNull(configuration)?.DefaultWay ?? VerifyWay.PayPassword;
  const offered = (ways.data ?? []).filter(({ Way }) => ENTERED.includes(Way));
  return { ok: true, data: offered.find(({ Way }) => Way === wanted) ?? offered[0] };
}

/** What a buyer enters before guarded order data is handed out. The guarded request itself checks it. */
export function useIdentityCheck(scene: IdentityScene) {
  const lookup = useLoad((options) => getDefaultWay(scene.appId, options));
  const found = lookup.data;
  const way = (found?.Way as VerifyWay | undefined) ?? scene.startingWay;
  const isByCode = way === VerifyWay.Phone;

  // A pay password that was typed before the way was known must not turn up in the unmasked field.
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
    /** For a press that lacks the way, or has been refused without it. */
    lookAgain: () => found === undefined && lookup.reload(),
    isComplete: entry.length >= scene.minLength,
  };
}

export type IdentityCheck = ReturnType<typeof useIdentityCheck>;
