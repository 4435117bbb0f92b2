import { useRef } from 'react';
import { useCaptchaGate } from '#/components/captcha/useCaptchaGate';
import { LIST_LOCKED } from '#/core/api/goods/listCaptcha';
import { useLatest } from '#/core/hooks/useLatest';
import { clearShopListCode, shopListCodeConfig } from '#/core/queries/listCaptcha';
import type { Failure } from '#/core/request/outcome';

/** The captcha that the goods service demands after too many queries. */
export function useListCaptcha() {
  const { solve } = useCaptchaGate();
  const latest = useLatest();
  const config = useRef<ReturnType<typeof shopListCodeConfig>>(undefined);

  /** Shares one request between refusals: further swipes are refused too, and must not restart the wait. */
  function findConfig() {
    config.current ??= shopListCodeConfig().finally(() => {
      config.current = undefined;
    });
    return config.current;
  }

  /**
   * Call after any failed query. Returns true if the list was locked and the user has unlocked it: then repeat the
   * query.
   */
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
