import { useState } from 'react';
import {
  SIGNED_TODAY,
  type SignInfo,
  type SignResult,
  type SignRewardConfig,
  signApi,
} from '#/core/api/mission/sign';
import { useLatest } from '#/core/hooks/useLatest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, hasNoAnswer, type Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { answerFor, askForUser } from '#/screens/home/mine/askForUser';

export interface CheckIn extends SignResult {
  /** In a row, today included. */
  days: number;
}

const daysIn = (info: Outcome<SignInfo | null>) => Number(dataOrNull(info)?.ContinuousCount) || 0;

export function useCheckIn(onSigned: () => void) {
  const [isSigned, setSigned] = useState(false);
  /** The days in a row before today. Unset until they have loaded. */
  const [count, setCount] = useState<number>();
  const [rewards, setRewards] = useState<SignRewardConfig | null>(null);
  const [done, setDone] = useState<CheckIn>();
  const latestInfo = useLatest();

  async function loadInfo(options?: CallOptions) {
    const isCurrent = latestInfo.begin();
    const info = await askForUser(signApi.info, options);
    if (info.ok && isCurrent()) {
      setSigned(info.data?.TaskState === SIGNED_TODAY);
      setCount(daysIn(info));
    }
    return info;
  }

  const sign = useSubmitLock(async () => {
    let daysBefore = count;
    if (daysBefore === undefined) {
      // The user was faster than the sign info. Without it, the dialog would show one day.
      const info = await loadInfo({ quiet: true });
      if (hasNoAnswer(info)) return;
      daysBefore = daysIn(info);
    }
    const result = await askForUser(signApi.sign);
    if (!result.ok) {
      // Reload only with a session: without one, this request would open the login.
      if (await LoginTool.getRefreshToken()) await loadInfo();
      return;
    }
    // Drop an answer from before the check-in, which would offer it again.
    latestInfo.cancel();
    setSigned(true);
    setDone({ ...result.data, days: daysBefore + 1 });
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
      setCount(undefined);
      setDone(undefined);
    },
  };
}
