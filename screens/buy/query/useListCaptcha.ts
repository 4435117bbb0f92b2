import { useRef } from 'react';
import { useCaptchaGate } from '#/components/captcha/useCaptchaGate';
import { LIST_LOCKED } from '#/core/api/goods/listCaptcha';
import { useLatest } from '#/core/hooks/useLatest';
import { clearShopListCode, shopListCodeConfig } from '#/core/queries/listCaptcha';
import type { Failure } from '#/core/request/outcome';

/** The detour that the goods service demands of a list queried too often. */
export function useListCaptcha() {
  const { solve } = useCaptchaGate();
  const latest = useLatest();
  const config = useRef<ReturnType<typeof shopListCodeConfig>>(undefined);

  /** Whoever swipes on meanwhile is refused again, and must not wait for it anew each time. */
  function findConfig() {
    config.current ??= shopListCodeConfig().finally(() => {
      config.current = undefined;
    });
    return config.current;
  }

  /** Takes any failed query. True when it was locked and now is not, so that the list may ask again. */
  return async (failure: Failure) => {
    if (failure.kind !== 'refusal' || failure.code !== LIST_LOCKED) return false;
    const isCurrent = latest.begin();
    const captcha = await findConfig();
    if (!captcha || !isCurrent()) return false;
    const result = await solve(captcha.AppId, captcha.AidEncrypted);
    if (!result) return false;
    const { ticket, randstr } = result;
    const cleared = await clearShopListCode({ Ticket: ticket, Randstr: randstr, guid: failure.message });
    return cleared.ok && isCurrent();
  };
}
