import { useRef } from 'react';
import type { MallOffer } from '#/core/api/goods/merchantOffers';
import { trusteeshipApi } from '#/core/api/goods/trusteeship';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { OffersState } from './list/useOffers';
import { mayTrade } from './mayTrade';

/** Hands an offer over to customer service, or takes it back. */
export function useTrusteeshipSwitch({ setup, list, once, edit }: OffersState<MallOffer>) {
  /** Rows that may be wrong about it, since the answer to a request was lost. The next load replaces them. */
  const doubtful = useRef(new WeakSet<MallOffer>());

  async function switchTG(offer: MallOffer) {
    const answer = await call(trusteeshipApi.toggle, { shopNumber: offer.ShopNumber });
    if (answer.ok) return edit(offer, (row) => ({ ...row, IsTrusteeship: !offer.IsTrusteeship }));
    if (!isUnheard(answer)) return;
    doubtful.current.add(offer);
    await list.reload();
  }

  return (offer: MallOffer) =>
    once(offer, async () => {
      if (doubtful.current.has(offer)) return list.reload();
      if (!offer.IsSetTrusteeshipData) return ToastUtil.showText('请先进行托管设置');
      if (await mayTrade(setup.merchant)) await switchTG(offer);
    });
}
