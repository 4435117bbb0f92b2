import { fundInfoApi, type WalletBase } from '#/core/api/newpay/fundInfo';
import { pointsApi } from '#/core/api/point/points';
import { MineUserFoundInfoKey } from '#/core/constants/storageKeys';
import { useLatest } from '#/core/hooks/useLatest';
import { call } from '#/core/request/call';
import { LoginTool } from '#/core/session/LoginTool';
import { asRecord, useCached } from '#/screens/home/parts/useCached';
import { answerFor, askForUser } from './askForUser';

export interface MineFundInfo extends WalletBase {
  Point?: number;
}

export function useFunds() {
  const funds = useCached(MineUserFoundInfoKey, asRecord<MineFundInfo>(), LoginTool.getRefreshToken);
  const latest = useLatest();

  async function load() {
    const isCurrent = latest.begin();
    const wallet = await askForUser(fundInfoApi.base);
    const points = wallet && (await answerFor(call(pointsApi.balance)));
    if (points && isCurrent()) funds.keep({ ...wallet.data, Point: points.data?.Point });
    return points !== undefined;
  }

  return { value: funds.value, load, forget: funds.forget };
}
