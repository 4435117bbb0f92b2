import { useState } from 'react';
import { LIST_LOCKED } from '#/core/api/goods/listCaptcha';
import { useLatest } from '#/core/hooks/useLatest';
import { clearShopListCode, shopListCodeConfig } from '#/core/queries/listCaptcha';
import type { Failure } from '#/core/request/outcome';

interface Challenge {
  guid: string;
  AppId: string;
  AidEncrypted: string;
}

/**
 * The detour that the goods service demands of a list that was queried too often. Show every failed query
 * to `meet`, and spread `view` on a `VerifyCodeView`. `onCleared` must be safe to call late.
 */
export function useListCaptcha(onCleared: () => void) {
  const [challenge, setChallenge] = useState<Challenge>();
  const latest = useLatest();

  async function meet(failure: Failure) {
    if (failure.kind !== 'refusal' || failure.code !== LIST_LOCKED) return;
    const isCurrent = latest.begin();
    const config = await shopListCodeConfig();
    if (config && isCurrent()) setChallenge({ ...config, guid: failure.message });
  }

  async function success({ ticket, randstr }: { ticket: string; randstr: string }) {
    if (!challenge) return;
    setChallenge(undefined);
    const isCurrent = latest.begin();
    const cleared = await clearShopListCode({ Ticket: ticket, Randstr: randstr, guid: challenge.guid });
    if (cleared.ok && isCurrent()) onCleared();
  }

  return {
    meet,
    view: {
      visible: challenge !== undefined,
      tencentCodeAppID: challenge?.AppId ?? '',
      tencentCodeAidEncrypted: challenge?.AidEncrypted ?? '',
      success,
      cancel: () => setChallenge(undefined),
    },
  };
}
