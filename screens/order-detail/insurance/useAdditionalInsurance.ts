import { useState } from 'react';
import { useBilling } from '#/components/pay/useBilling';
import { insuranceApi, MAIN_INSURER } from '#/core/api/bx/insurance';
import { addedInsuranceApi } from '#/core/api/order/addedInsurance';
import { NOT_INSURED, type OrderRecord } from '#/core/api/order/orders';
import { AppScheme } from '#/core/constants/build';
import { useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { offeredAt } from '#/core/insurance/premium';
import { useHoldsDraft } from '#/core/navigation/drafts';
import type { RootStackParams } from '#/core/navigation/routes';
import { orderClientType } from '#/core/orders/orderClientType';
import { getServiceProtocol } from '#/core/queries/texts';
import { call } from '#/core/request/call';
import { getHtmlData } from '#/core/text/html';
import { additionTo } from '#/screens/order-detail/parts/additionTo';

const isInsured = ({ BuyInsuranceType = NOT_INSURED }: OrderRecord) => BuyInsuranceType !== NOT_INSURED;

export function useAdditionalInsurance(params: RootStackParams['AdditionalInsurance']) {
  const { LastId = '', GoodsTypeId = '', OrderId } = params;
  const amount = Number(params.Price);
  const agreement = useLoad((options) => getServiceProtocol('购买须知', options));
  const configs = useLoad((options) => call(insuranceApi.configurations, { LastId, GoodsTypeId }, options), {
    key: params,
  });
  const descriptions = useLoad((options) => call(insuranceApi.descriptions, undefined, options));
  const [chosenIndex, choose] = useState(0);
  useHoldsDraft();
  const billing = useBilling({ what: '保险', buys: `保险 ${OrderId}`, ...additionTo(OrderId, isInsured) });

  const plans = offeredAt(configs.data?.List ?? [], amount).filter(({ IsDisable }) => !IsDisable);
  const description = descriptions.data?.List?.find(
    ({ CompanyCode }) => Number(CompanyCode) === MAIN_INSURER,
  );

  const chosenPlan = useStableCallback(() => plans[chosenIndex]?.ConfigurationId ?? '');
  const buyInsurance = useSubmitLock((isStillThere) =>
    billing.submit(isStillThere, chosenPlan, (InsuranceId) =>
      call(addedInsuranceApi.buy, {
        OrderId,
        InsuranceId,
        UseRedPacket: false,
        ClientType: String(orderClientType()),
        ReturnUrl: `${AppScheme}://GoodsBuyListController`,
      }),
    ),
  );

  return {
    amount,
    configs,
    plans,
    chosenIndex,
    choose,
    notice: getHtmlData(description?.BuyerInsuredDesc),
    agreementUrl: agreement.data?.[0]?.ApollValue,
    buyInsurance,
  };
}
