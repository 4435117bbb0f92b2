import type { MallOffer } from '#/core/api/goods/merchantOffers';
import { trusteeshipApi } from '#/core/api/goods/trusteeship';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { Named } from './list/setup';
import type { OffersState } from './list/useOffers';
import { mayTrade } from './mayTrade';

export const isInTrusteeship = ({ IsTrusteeship }: MallOffer) => IsTrusteeship === true;

/** Hands an offer over to customer service, or takes it back. */
export function useTrusteeshipSwitch(offers: OffersState<MallOffer>) {
  const { setup, once, upToDate, lookUp, edit, loadChanges } = offers;
  const isMounted = useIsMounted();

  async function switchTG(offer: Named<MallOffer>) {
    const IsTrusteeship = !isInTrusteeship(offer);
    const now = await lookUp(offer);
    if (!now) return;
    // The request only toggles, so it would undo a switch made on another device.
    if (isInTrusteeship(now) !== IsTrusteeship) {
      const answer = await call(trusteeshipApi.toggle, { shopNumber: offer.ShopNumber });
      if (!answer.ok || !isMounted()) return loadChanges();
    }
    edit(offer, (row) => ({ ...row, IsTrusteeship }));
  }

  return (flipped: Named<MallOffer>) =>
    once(flipped, async () => {
      const offer = await upToDate(flipped);
      // The list has reloaded, and already shows the wanted state.
      if (!offer || isInTrusteeship(offer) !== isInTrusteeship(flipped)) return;
      if (!offer.IsSetTrusteeshipData) return ToastUtil.showText('请先进行托管设置');
      if (await mayTrade(setup.merchant)) await switchTG(offer);
    });
}
