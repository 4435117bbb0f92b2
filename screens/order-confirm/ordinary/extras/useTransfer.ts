import { useEffect, useState } from 'react';
import { FormObjectType } from '#/core/api/form/codes';
import { addedServicesApi } from '#/core/api/game/addedServices';
import { ChargeType, feesApi, SaleService } from '#/core/api/order/fees';
import { type LoadStatus, useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { formOptions, useLazyForm } from '#/screens/order-confirm/ordinary/extras/useLazyForm';
import { isAccount } from '#/screens/order-confirm/ordinary/rules';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';

async function getTransferFee(
  place: { LastId: string; GameGoodsTypeId: string },
  amount: number,
  options: CallOptions,
) {
  const AddedServiceType = [SaleService.None];
  const query = { ...place, chargeType: ChargeType.Transfer as const, AddedServiceType, OrderMoney: amount };
  const answer = await call(feesApi.fee, query, options);
  return answer.ok ? { ...answer, data: { amount, fee: answer.data?.Fee ?? 0 } } : answer;
}

/** The transfer of an account to the buyer's name, whose fee the service works out. */
export function useTransfer(ordered: OrderedGoods, amount: number) {
  const { lastId, goodsTypeId } = ordered.formGoods;
  const [isWanted, setWanted] = useState(false);
  const { form, load } = useLazyForm(formOptions(ordered, FormObjectType.Transfer));
  const permission = useLoad((options) => call(addedServicesApi.allowsTransfer, { goodsTypeId }, options), {
    enabled: isAccount(ordered.game) && Number(ordered.goods?.Transfer) === 1,
  });
  const isOffered = Boolean(permission.data?.transfer);
  const quote = useLoad(
    (options) => getTransferFee({ LastId: lastId, GameGoodsTypeId: goodsTypeId }, amount, options),
    { enabled: isOffered },
  );

  // The amount changes with the bid, and with the seller's price.
  const { refresh } = quote;
  useEffect(() => {
    if (amount > 0) refresh();
  }, [amount, refresh]);

  const hasFailed = quote.failure !== undefined && !quote.refreshing;
  const quoteStatus: LoadStatus = quote.data?.amount === amount ? 'ready' : hasFailed ? 'failed' : 'loading';

  return {
    form,
    isOffered,
    isOn: isOffered && isWanted,
    /** The fee for the transfer. `undefined` until it has loaded. */
    fee: quote.data?.fee,
    /** The order waits for this, so that no fee is charged that the total does not show. */
    feeLoad: { status: quoteStatus, isEnabled: isOffered, reload: refresh },
    switchState(wanted: boolean) {
      setWanted(wanted);
      if (wanted) load();
    },
  };
}
