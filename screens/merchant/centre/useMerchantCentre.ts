import { useEffect, useState } from 'react';
import { useBilling } from '#/components/pay/useBilling';
import { merchantCentreApi } from '#/core/api/merchant/centre';
import { MerchantType, OpenStatus } from '#/core/api/merchant/merchantInfo';
import { merchantRangesApi } from '#/core/api/merchant/ranges';
import { flowPacketsApi } from '#/core/api/order/flowPackets';
import { AppScheme } from '#/core/constants/build';
import { delay } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { createQueue } from '#/core/hooks/createQueue';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { saveNumber } from '#/core/money/format';
import { markFront } from '#/core/navigation/navigate';
import { getMerchantInfo } from '#/core/queries/merchantInfo';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** Lets the deposit dialog leave before the cashier opens. */
const CASHIER_DELAY_MS = 500;

/** Shown for a figure that has not loaded. */
const UNKNOWN = '--';

const DEPOSIT = { what: '保证金订单', title: '商家认证管理中心', stays: true };

export function useMerchantCentre(kind: MerchantType) {
  const info = useLoad((options) => getMerchantInfo(kind, options), { key: kind });
  const packets = useLoad((options) => call(flowPacketsApi.usableCount, undefined, options), {
    enabled: kind === MerchantType.Receiving,
  });
  const categories = useLoad((options) => call(merchantRangesApi.count, undefined, options), {
    enabled: kind === MerchantType.Mall,
  });
  const isOpen = info.data?.OpenStatus === OpenStatus.Open;

  function reload() {
    info.reload();
    packets.reload();
    categories.reload();
  }
  useAppEvent('merchantManagerCenter', reload);
  const billing = useBilling({ ...DEPOSIT, buys: `保证金 ${kind}`, reload });
  const latest = useLatest();
  const [inTurn] = useState(createQueue);
  useEffect(() => () => appEvents.emit('MerchantApplication'), []);

  const switchOpenStatus = useSubmitLock(async () => {
    await call(merchantCentreApi.switchOpenStatus, {
      MerchantType: kind,
      OpenStatus: isOpen ? OpenStatus.Resting : OpenStatus.Open,
    });
    await info.refresh();
  });

  /** The dialog can be opened again while an amount is being submitted. Only the last amount counts. */
  function appendDeposit(Deposit: string) {
    const isStillThere = markFront();
    const isWanted = latest.begin();
    const isDialogGone = delay(CASHIER_DELAY_MS);
    const ReturnUrl = `${AppScheme}://MerchantManagerCenter?merchantType=${kind}`;
    return inTurn(() =>
      billing.submit(
        () => isStillThere() && isWanted(),
        async () => {
          await isDialogGone;
          return isWanted() ? { MerchantType: kind, isWap: false, Deposit, ReturnUrl } : undefined;
        },
        (request) =>
          call(merchantCentreApi.appendDeposit, request).finally(ToastUtil.showLoadingWithText('')),
      ),
    );
  }

  return {
    info: info.data ?? {},
    hasFailed: info.status === 'failed',
    deposit: info.data ? `${saveNumber(info.data.Deposit, 2)}元` : UNKNOWN,
    packetCount: packets.data ?? UNKNOWN,
    categoryCount: categories.data?.Count ?? UNKNOWN,
    reload,
    switchOpenStatus,
    appendDeposit,
  };
}
