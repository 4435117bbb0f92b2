import { useState } from 'react';
import { useBilling } from '#/components/pay/useBilling';
import { insuranceApi, MAIN_INSURER } from '#/core/api/bx/insurance';
import { addedInsuranceApi } from '#/core/api/order/addedInsurance';
import { NOT_INSURED } from '#/core/api/order/orders';
import { AppScheme } from '#/core/constants/build';
import { appEvents } from '#/core/events/appEvents';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { offeredAt } from '#/core/insurance/premium';
import { navigateTo } from '#/core/navigation/navigate';
import type { RootStackParams } from '#/core/navigation/routes';
import { orderClientType } from '#/core/orders/orderClientType';
import { useLeaveOncePaid } from '#/core/pay/useLeaveOncePaid';
import { getServiceProtocol } from '#/core/queries/texts';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';
import { getHtmlData } from '#/core/text/html';
import { fateOfAddition } from '#/screens/order-detail/parts/fateOfAddition';

const INSURANCE = {
  what: '保险',
  list: '我购买的商品',
  look: () => navigateTo('GoodsBuyListController', {}),
};

export function useAdditionalInsurance(params: RootStackParams['AdditionalInsurance']) {
  const { LastId = '', GoodsTypeId = '', OrderId } = params;
  const amount = Number(params.Price);
  const agreement = useLoad(async () => ({ ok: true, data: await getServiceProtocol('购买须知') }));
  const configs = useLoad(() => call(insuranceApi.configurations, { LastId, GoodsTypeId }), { key: params });
  const descriptions = useLoad(() => call(insuranceApi.descriptions));
  const [chosenIndex, choose] = useState(0);
  const payOrders = useLeaveOncePaid({
    lookUpFate: fateOfAddition(
      OrderId,
      ({ BuyInsuranceType = NOT_INSURED }) => BuyInsuranceType !== NOT_INSURED,
    ),
  });
  const { maySubmit, noteLostAnswer, bill, dialog } = useBilling(INSURANCE, payOrders);

  const plans = offeredAt(configs.data?.List ?? [], amount).filter(({ IsDisable }) => !IsDisable);
  const description = descriptions.data?.List?.find(
    ({ CompanyCode }) => Number(CompanyCode) === MAIN_INSURER,
  );

  const buyInsurance = useSubmitLock(async (isStillThere) => {
    if (!(await maySubmit(isStillThere))) return;
    const bought = await call(addedInsuranceApi.buy, {
      OrderId,
      InsuranceId: plans[chosenIndex]?.ConfigurationId ?? '',
      UseRedPacket: false,
      ClientType: String(orderClientType()),
      ReturnUrl: `${AppScheme}://GoodsBuyListController`,
    });
    if (bought.ok) return bill(bought.data?.KeyValues, isStillThere);
    if (isUnheard(bought)) noteLostAnswer();
    appEvents.emit('orderChanged', { orderId: OrderId });
  });

  return {
    amount,
    configs,
    plans,
    chosenIndex,
    choose,
    notice: getHtmlData(description?.BuyerInsuredDesc),
    agreementUrl: agreement.data?.[0]?.ApollValue,
    buyInsurance,
    /** What the press may ask. Draw it once. */
    question: dialog,
  };
}
