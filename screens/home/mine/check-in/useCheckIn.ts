import { useState } from 'react';
import { SIGNED_TODAY, type SignResult, type SignRewardConfig, signApi } from '#/core/api/mission/sign';
import { useLatest } from '#/core/hooks/useLatest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { LoginTool } from '#/core/session/LoginTool';
import { answerFor, askForUser } from '#/screens/home/mine/askForUser';

export interface CheckIn extends SignResult {
  /** In a row, today included. */
  days: number;
}

export function useCheckIn(onSigned: () => void) {
  const [isSigned, setSigned] = useState(false);
  const [count, setCount] = useState(0);
  const [rewards, setRewards] = useState<SignRewardConfig | null>(null);
  const [done, setDone] = useState<CheckIn>();
  const latestInfo = useLatest();

  async function loadInfo(options?: CallOptions) {
    const isCurrent = latestInfo.begin();
    const info = await askForUser(signApi.info, options);
    if (info.ok && isCurrent()) {
      setSigned(info.data?.TaskState === SIGNED_TODAY);
      setCount(Number(info.data?.ContinuousCount) || 0);
    }
    return info;
  }

  const sign = useSubmitLock(async () => {
    const result = await askForUser(signApi.sign);
    if (!result.ok) {
      // Reload only with a session: without one, this request would open the login.
      if (await LoginTool.getRefreshToken()) await loadInfo();
      return;
    }
    // Drop an answer from before the check-in, which would offer it again.
    latestInfo.cancel();
    setSigned(true);
    setDone({ ...result.data, days: count + 1 });
    onSigned();
  });

  return {
    isSigned,
    rewards,
    done,
    sign,
    loadInfo,
    close: () => setDone(undefined),

    async loadRewards(options?: CallOptions) {
      const config = await answerFor(call(signApi.rewards, { keyType: 2 }, options));
      if (config.ok) setRewards(config.data);
      return config;
    },

    forget() {
      setSigned(false);
      setCount(0);
      setDone(undefined);
    },
  };
}
