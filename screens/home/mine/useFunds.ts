import { fundInfoApi, type WalletBase } from '#/core/api/newpay/fundInfo';
import { pointsApi } from '#/core/api/point/points';
import { MineUserFoundInfoKey } from '#/core/constants/storageKeys';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { LoginTool } from '#/core/session/LoginTool';
import { currentSession } from '#/core/session/tokens';
import { asRecord, useCached } from '#/screens/home/parts/useCached';
import { answerFor, askForUser } from './askForUser';

export interface MineFundInfo extends WalletBase {
  /** Missing until loaded. */
  Point?: number;
}

export function useFunds() {
  const funds = useCached(MineUserFoundInfoKey, asRecord<MineFundInfo>(), LoginTool.getRefreshToken);
  const latest = useLatest();

  const formerPoints = useStableCallback(() => funds.value?.Point);

  async function load(options?: CallOptions) {
    const isCurrent = latest.begin();
    const session = currentSession();
    const wallet = await askForUser(fundInfoApi.base, options);
    if (!wallet.ok) return wallet;
    const points = await answerFor(call(pointsApi.balance, undefined, options));
    // If the points fail to load, store the new balance with the former points.
    if (isCurrent() && session === currentSession())
      funds.keep({ ...wallet.data, Point: points.ok ? (points.data?.Point ?? 0) : formerPoints() });
    return points;
  }

  return { value: funds.value, load, forget: funds.forget };
}
