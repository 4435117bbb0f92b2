import type { Form } from '#/components/form/useForm';
import { CollType, type CreateOrderRequest, NO_INSURANCE } from '#/core/api/order/createOrder';
import { accountTextComplaint } from '#/core/forms/records';
import { accMul } from '#/core/money/arithmetic';
import { BIDS_RETURN_URL } from '#/core/orders/returnUrl';
import { valueComplaints } from '#/screens/order-confirm/form/checks';
import { orderOrigin } from '#/screens/order-confirm/ordering/orderOrigin';
import { formTypeOf } from '#/screens/order-confirm/ordinary/rules';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';
import type { Pricing } from '#/screens/order-confirm/ordinary/usePricing';

const UNKNOWN_FORM_TYPE = -1;

interface Entered {
  count: string;
  password: string;
  buyerForm: Form;
}

/**
 * The order as it stands at the press. It is fixed then, so that nothing which is touched while the
 * services answer can slip in unchecked.
 */
export function draftOrder(ordered: OrderedGoods, pricing: Pricing, { count, password, buyerForm }: Entered) {
  const { goods, game } = ordered;
  const { insurance, collection, transfer, services, redPackets } = pricing;
  // A count that the press has corrected takes these two choices with it, as leaving the field would.
  const isUncorrected = count === pricing.count;
  const isCollected = isUncorrected && collection.isOn;
  const orderForm = isCollected ? collection.form : buyerForm;
  const forms = transfer.isOn ? [orderForm, transfer.form] : [orderForm];

  const request: CreateOrderRequest = {
    ShopId: ordered.shopNumber,
    Count: Number(count),
    BuyPwd: password,
    FormType: goods && game ? formTypeOf(goods, game) : UNKNOWN_FORM_TYPE,
    InsuranceId: isUncorrected ? insurance.InsuranceId : NO_INSURANCE,
    GoodsVersion: goods?.EditNo ?? 0,
    CollType: isCollected ? CollType.OnBehalf : CollType.None,
    IsTransferAccount: transfer.isOn,
    RedPacketId: redPackets.chosenAt(accMul(count, pricing.unitPrice))?.ID ?? '',
    FormValues: orderForm.store.values(),
    ContactFormValues: ordered.contact.values(),
    TransferFormValues: transfer.isOn ? transfer.form.store.values() : [],
    AddedServices: services.chosen.map(({ Id, formList }) => ({ Id, FormValues: formList.store.values() })),
    ...orderOrigin(pricing.isReduction ? BIDS_RETURN_URL : undefined),
  };
  const complaints = [
    ...forms.flatMap(({ store }) => valueComplaints(store.records())),
    ...services.chosen.map(({ formList }) => accountTextComplaint(formList.store.records())),
  ];
  return { request, orderForm, complaints };
}

export type Draft = ReturnType<typeof draftOrder>;
