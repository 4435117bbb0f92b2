import { addedServicesApi } from '#/core/api/game/addedServices';
import { OrderDealType } from '#/core/api/order/codes';
import { useLoad } from '#/core/hooks/useLoad';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { call } from '#/core/request/call';
import { loadGameAttributes, readGameAttributes } from '#/screens/account-publish/parts/gameAttributes';

/**
 * Loads what a seller can offer with a new account: a transfer, services and a screenshot check. Loads nothing for an
 * edit.
 */
export function useOffers({ goodsTypeId, dealType, isEdit }: PublishRouteParams) {
  const enabled = !isEdit && dealType === OrderDealType.Account;
  const attributes = useLoad((options) => loadGameAttributes(goodsTypeId, options), { enabled });
  const services = useLoad((options) => call(addedServicesApi.list, { parentId: goodsTypeId }, options), {
    enabled,
  });
  return {
    ...readGameAttributes(attributes.data),
    services: (services.data ?? []).filter(({ IsEnable }) => IsEnable),
    /** Loads again what has failed. */
    retry() {
      for (const load of [attributes, services]) if (load.status === 'failed') load.reload();
    },
  };
}

export type Offers = ReturnType<typeof useOffers>;
