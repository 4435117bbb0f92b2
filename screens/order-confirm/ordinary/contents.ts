import type { Form } from '#/components/form/useForm';
import { GoodsDealType } from '#/core/api/goods/codes';
import { CollType, type CreateOrderRequest } from '#/core/api/order/createOrder';
import { accountTextComplaint } from '#/core/forms/records';
import { accMul } from '#/core/money/arithmetic';
import { BIDS_RETURN_URL } from '#/core/orders/returnUrl';
import { valueComplaints } from '#/screens/order-confirm/form/checks';
import { orderOrigin } from '#/screens/order-confirm/ordering/orderOrigin';
import { orderTotal } from '#/screens/order-confirm/ordinary/money/fees';
import { formTypeOf } from '#/screens/order-confirm/ordinary/rules';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';
import type { Pricing } from '#/screens/order-confirm/ordinary/usePricing';

const UNKNOWN_FORM_TYPE = -1;

/** How long the seller has to answer a bid. */
const BID_DAYS = 30;

/**
 * Everything that the order consists of. The total on the screen, the data to wait for, the forms to check and the
 * request come from here. So they always agree.
 */
export function contentsOf(ordered: OrderedGoods, pricing: Pricing, buyerForm: Form) {
  const { goods, game } = ordered;
  const { insurance, collection, transfer, services, redPackets } = pricing;
  const orderForm = collection.isOn ? collection.form : buyerForm;
  const transferForm = transfer.isOn ? transfer.form : undefined;

  const fees = [
    collection.isOn ? collection.fee : 0,
    (transfer.isOn && transfer.fee) || 0,
    insurance.premium,
    ...services.chosen.map(({ fee }) => fee),
  ];

  return {
    orderForm,
    transferForm,
    everyForm: [buyerForm, collection.form, transfer.form],
    total: orderTotal(pricing.amount, fees, redPackets.chosen?.Face),
    loads: [
      ordered.opening,
      ...ordered.loads,
      // The buyer must answer the insurance question only for an account, so only such an order waits for it.
      ...(goods?.DealType === GoodsDealType.Account ? [insurance.load] : []),
      orderForm,
      ...(transferForm ? [transferForm, transfer.feeLoad] : []),
      ...services.chosen.map(({ formList }) => formList),
    ],
    /** What is wrong with the values of the forms that are sent. */
    complaints: () => [
      ...valueComplaints(orderForm.store.records()),
      ...(transferForm ? valueComplaints(transferForm.store.records()) : []),
      ...services.chosen.map(({ formList }) => accountTextComplaint(formList.store.records())),
    ],
    /** The request, with everything chosen when the button is pressed. */
    request(count: string, password: string) {
      const request: CreateOrderRequest = {
        ShopId: ordered.shopNumber,
        Count: Number(count),
        BuyPwd: password,
        FormType: goods && game ? formTypeOf(goods, game) : UNKNOWN_FORM_TYPE,
        InsuranceId: insurance.InsuranceId,
        GoodsVersion: goods?.EditNo ?? 0,
        CollType: collection.isOn ? CollType.OnBehalf : CollType.None,
        IsTransferAccount: transfer.isOn,
        RedPacketId: redPackets.chosenAt(accMul(count, pricing.unitPrice))?.ID ?? '',
        FormValues: orderForm.store.values(),
        ContactFormValues: ordered.contact.values(),
        TransferFormValues: transferForm?.store.values() ?? [],
        AddedServices: services.chosen.map(({ Id, formList }) => ({
          Id,
          FormValues: formList.store.values(),
        })),
        ...orderOrigin(pricing.isReduction ? BIDS_RETURN_URL : undefined),
      };
      return pricing.isReduction ? { ...request, OverDay: BID_DAYS, NeedPrice: pricing.bid } : request;
    },
  };
}

export type Contents = ReturnType<typeof contentsOf>;
export type OrderRequest = ReturnType<Contents['request']>;
