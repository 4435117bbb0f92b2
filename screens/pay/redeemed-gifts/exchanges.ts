import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import Wallet from 'lucide-react-native/icons/wallet';
import { type PresentFilter, presentsApi } from '#/core/api/gift/presents';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import type { BadgeLook } from '#/screens/pay/records/RewardSummary';

/** The service sends no code for the state, so its words decide. */
export function badgeLookOf(dealState: string): BadgeLook {
  if (dealState.includes('等待'))
    return { icon: Clock, color: ThemeColor, background: 'rgba(255,163,13,0.10)' };
  if (!/成功|完成/.test(dealState))
    return { icon: CircleX, color: CommonLightGrayColor, background: '#F7F7F7' };
  if (dealState === '支付成功') return { icon: Wallet, color: ThemeColor, background: 'rgba(254,249,232,1)' };
  return { icon: CircleCheck, color: '#3DD256', background: 'rgba(61,210,86,0.10)' };
}

export async function loadExchanges(State: PresentFilter, pageIndex: number) {
  const page = await call(
    presentsApi.list,
    { State, PageIndex: pageIndex, PageSize: PAGE_SIZE },
    { quiet: true },
  );
  if (!page.ok) return page;
  const { PageResult, PageIndex = pageIndex, PageSize = PAGE_SIZE, TotalRecord } = page.data ?? {};
  const rows = PageResult ?? [];
  return { rows, ended: TotalRecord ? PageIndex * PageSize >= TotalRecord : rows.length === 0 };
}
