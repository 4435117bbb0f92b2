import { useEffect } from 'react';
import { useBilling } from '#/components/pay/useBilling';
import type { CategoryChoice } from '#/core/api/merchant/certificate';
import { merchantRangesApi } from '#/core/api/merchant/ranges';
import { AppScheme } from '#/core/constants/build';
import { appEvents } from '#/core/events/appEvents';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { closeScreen, returnTo } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isSameKind } from '#/screens/merchant/parts/merchantScreens';
import { useOpenedGames } from '#/screens/merchant/parts/useOpenedGames';
import { mayChoose } from './audit';

const APPLICATION = { what: '类目申请', stays: true };

/** The application for further categories: the choice, the payment and the audit. */
export function useAddition({ route, navigation }: ScreenProps<'AdditionalBusinessCategory'>) {
  const { merchantType } = route.params;
  const ofType = { MerchantType: merchantType };
  const openedGames = useOpenedGames(merchantType);
  const audit = useLoad((options) => call(merchantRangesApi.audit, ofType, options), { key: merchantType });

  useHoldsDraft(() => audit.status === 'ready' && mayChoose(audit.data ?? []));

  function reload() {
    openedGames.reload();
    audit.reload();
  }
  const billing = useBilling({ ...APPLICATION, buys: `类目 ${merchantType}`, reload });
  useEffect(() => () => appEvents.emit('merchantManagerCenter'), []);

  /** Returns to the merchant centre. After a payment, it may not be open. */
  function leave() {
    if (!navigation.isFocused()) return;
    if (!returnTo('MerchantManagerCenter', (open) => isSameKind(open.merchantType, merchantType)))
      closeScreen(route.key);
  }

  const addApply = useSubmitLock(async (isStillThere, Ranges: CategoryChoice[]) => {
    if (Ranges.length === 0) return ToastUtil.showText('请您至少选择一个经营类目');
    const ReturnUrl = `${AppScheme}://AdditionalBusinessCategory?merchantType=${merchantType}`;
    await billing.submit(
      isStillThere,
      () => ({ ...ofType, IsWap: false, Ranges, ReturnUrl }),
      (request) => call(merchantRangesApi.apply, request),
    );
  });

  const cancelApply = useSubmitLock(async () => {
    const cancelled = await call(merchantRangesApi.cancelApply, { merchantType });
    if (!cancelled.ok) return audit.reload();
    ToastUtil.showText('撤销成功');
    leave();
  });

  /** Both buttons that acknowledge the audit's result share this lock. */
  const addRangeFailKnow = useSubmitLock(async (_, next: () => unknown) => {
    const answer = await call(merchantRangesApi.acknowledge, ofType);
    if (!answer.ok) return audit.reload();
    next();
  });

  return {
    openedGames,
    audit,
    leave,
    addApply,
    cancelApply,
    isAcknowledging: addRangeFailKnow.busy,
    know: () => addRangeFailKnow(leave),
    applyAgain: () =>
      addRangeFailKnow(() => {
        audit.setData(() => []);
        reload();
      }),
  };
}
