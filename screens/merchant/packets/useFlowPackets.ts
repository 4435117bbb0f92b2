import { useState } from 'react';
import { useBilling } from '#/components/pay/useBilling';
import {
  type FlowPacket,
  type FlowPacketTier,
  flowPacketsApi,
  RECEIVING_PACKETS,
} from '#/core/api/order/flowPackets';
import { AppScheme } from '#/core/constants/build';
import { isPartPage } from '#/core/hooks/endRules';
import type { PageContext } from '#/core/hooks/pages';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { useRecordList } from '#/core/hooks/useRecordList';
import { type IsStillThere, useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useSettledReload } from '#/screens/merchant/parts/useSettledReload';

const PURCHASE = { what: '流量包订单', buys: '流量包', title: '收货流量包', stays: true };

export type PacketTab = 'usable' | 'unusable';

async function getData(PageIndex: number, { query: tab, options }: PageContext<FlowPacket, PacketTab>) {
  const query = { isEnabled: tab === 'usable', PageIndex, PageSize: PAGE_SIZE };
  const page = await call(flowPacketsApi.list, query, options);
  if (!page.ok) return page;
  const rows = page.data?.PageResult ?? [];
  return { rows, ended: isPartPage(rows, PAGE_SIZE) };
}

export function useFlowPackets() {
  const { list, scroller } = useRecordList({ query: 'usable', keyOf: ({ Id }) => Id, load: getData });
  const [tiers, setTiers] = useState<readonly FlowPacketTier[]>();
  const isMounted = useIsMounted();
  const reloadSoon = useSettledReload(list.refresh);
  const billing = useBilling({ ...PURCHASE, reload: list.reload });

  const setUse = useSubmitLock(async (_, { Id }: FlowPacket) => {
    const used = await call(flowPacketsApi.use, { Id });
    if (!isMounted()) return;
    if (!used.ok) return list.refresh();
    ToastUtil.showText('流量包切换成功！');
    reloadSoon();
  });

  const deletePacket = useSubmitLock(async (_, { Id }: FlowPacket) => {
    const deleted = await call(flowPacketsApi.remove, { IdList: [Id] });
    if (!isMounted()) return;
    if (!deleted.ok) return list.refresh();
    ToastUtil.showText('无效流量包已删除！');
    list.setRows((rows) => rows.filter((row) => row.Id !== Id));
    reloadSoon();
  });

  // Loading the offer and buying share one lock, since each purchase makes a pay order.
  const purchase = useSubmitLock((isStillThere, work: Work) => work(isStillThere));

  async function offer() {
    const onSale = await call(flowPacketsApi.onSale, { PacketType: RECEIVING_PACKETS });
    if (onSale.ok) setTiers(onSale.data ?? []);
  }

  const buyFlowPacket = (isStillThere: IsStillThere, PacketId: string) =>
    billing.submit(
      isStillThere,
      () => ({ PacketId, isWap: false, ReturnUrl: `${AppScheme}://MerchantFlowPacket` }),
      (request) => call(flowPacketsApi.buy, request),
    );

  return {
    list,
    scroller,
    select: (tab: PacketTab) => tab !== list.query && list.refresh(tab),
    setUse,
    deletePacket,
    tiers,
    isBuying: purchase.busy,
    offer: () => purchase(offer),
    closeOffer: () => setTiers(undefined),
    buy(id: string) {
      setTiers(undefined);
      purchase((isStillThere) => buyFlowPacket(isStillThere, id));
    },
  };
}
