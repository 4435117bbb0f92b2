import { useState } from 'react';
import { useAsk } from '#/components/dialogs/DialogHost';
import type { CaptchaConfig, CaptchaResult } from '#/core/api/captcha';
import type { Endpoint } from '#/core/api/service';
import { createStore } from '#/core/hooks/createStore';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { call } from '#/core/request/call';
import { VerifyCodeView } from './VerifyCodeView';

/** Returned if the request may be sent. Without a `result`, no captcha was needed. */
interface Passage {
  /** The `Type` of the last configuration that asked for a captcha. */
  type?: number;
  result?: CaptchaResult;
}

/** Stores `Passage.type` for a screen, even while that screen is closed. */
export type CaptchaType = ReturnType<typeof createStore<number | undefined>>;

/**
 * Shows the slider captcha before a request, if the service demands one. Remembers the captcha's type for the screen,
 * or in `sharedType`.
 *
 *     const passed = await captcha.pass(loginCaptchaApi.config);
 *     if (passed) await call(endpoint, { Ticket: passed.result?.ticket });
 */
export function useCaptchaGate(sharedType?: CaptchaType) {
  const ask = useAsk();
  const [ownType] = useState(() => createStore<number | undefined>(undefined, { outlivesUser: true }));
  const lastType = sharedType ?? ownType;
  const isMounted = useIsMounted();

  /** Shows the captcha without asking the service whether it is needed. Returns nothing if it is cancelled. */
  const solve = (appId = '', aidEncrypted = '') =>
    ask<CaptchaResult>(
      (visible, reply) => (
        <VerifyCodeView
          visible={visible}
          tencentCodeAppID={appId}
          tencentCodeAidEncrypted={aidEncrypted}
          success={reply}
          cancel={() => reply()}
        />
      ),
      'captcha',
    );

  /** Shows the captcha if the service demands one. If this returns `undefined`, the caller must stop. */
  async function pass(endpoint: Endpoint<undefined, CaptchaConfig | null>): Promise<Passage | undefined> {
    const answer = await call(endpoint);
    if (!answer.ok || !isMounted()) return undefined;
    const config = answer.data;
    if (!config?.IsNeedGraphicVerifyCode) return { type: lastType.get() };
    lastType.set(config.Type);
    const result = await solve(config.TCaptchaConfigAppId, config.TCaptchaConfigAidEncrypted);
    return result && { type: config.Type, result };
  }

  return { pass, solve };
}
