import { useEffect } from 'react';
import { merchantCentreApi } from '#/core/api/merchant/centre';
import { MerchantType, OpenStatus } from '#/core/api/merchant/merchantInfo';
import { merchantRangesApi } from '#/core/api/merchant/ranges';
import { flowPacketsApi } from '#/core/api/order/flowPackets';
import { AppScheme } from '#/core/constants/build';
import { delay } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useFrontLock } from '#/core/navigation/useFrontLock';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { useReloadOncePaid } from '#/core/pay/useReloadOncePaid';
import { getMerchantInfo } from '#/core/queries/merchantInfo';
import { call } from '#/core/request/call';

/** Lets the deposit dialog leave before the cashier opens. */
const CASHIER_DELAY_MS = 500;

export function useMerchantCentre(kind: MerchantType) {
  const info = useLoad(() => getMerchantInfo(kind), { key: kind });
  const packets = useLoad(() => call(flowPacketsApi.usableCount), {
    enabled: kind === MerchantType.Receiving,
  });
  const categories = useLoad(() => call(merchantRangesApi.count), { enabled: kind === MerchantType.Mall });
  const isOpen = info.data?.OpenStatus === OpenStatus.Open;

  function reload() {
    info.reload();
    packets.reload();
    categories.reload();
  }
  useAppEvent('merchantManagerCenter', reload);
  const { notePayOrder, isKnownUnpaid } = useReloadOncePaid(reload);
  useEffect(() => () => appEvents.emit('MerchantApplication'), []);

  const switchOpenStatus = useSubmitLock(async () => {
    await call(merchantCentreApi.switchOpenStatus, {
      MerchantType: kind,
      OpenStatus: isOpen ? OpenStatus.Resting : OpenStatus.Open,
    });
    reload();
  });

  const appendDeposit = useFrontLock(async (isStillThere, Deposit: string) => {
    if (!(await isKnownUnpaid())) return;
    const bill = await call(merchantCentreApi.appendDeposit, {
      MerchantType: kind,
      isWap: false,
      Deposit,
      ReturnUrl: `${AppScheme}://MerchantManagerCenter?merchantType=${kind}`,
    });
    if (!bill.ok) return;
    await createPayOrder(bill.data?.PayParaInfo, {
      title: '商家认证管理中心',
      beforeOpen(payOrderId) {
        notePayOrder(payOrderId);
        return delay(CASHIER_DELAY_MS);
      },
      isStillThere,
    });
  });

  return {
    info: info.data ?? {},
    hasFailed: info.status === 'failed',
    packetCount: packets.data ?? 0,
    categoryCount: categories.data?.Count ?? 0,
    reload,
    switchOpenStatus,
    appendDeposit,
  };
}
