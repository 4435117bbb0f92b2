import type { PayParameters } from '#/core/api/newpay/payOrder';
import { type Refusal, refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import type { Funds } from '#/sandbox/world/funds/funds';
import type { Ids } from '#/sandbox/world/ids';

/** A payment that a service asks for, and what happens once it is made. */
export interface Bill {
  payerId: string;
  amount: number;
  /** As the ledger names it, such as "购买商品". */
  purpose: string;
  /** The order, or whatever else is being paid for. */
  businessId: string;
  /** "{OrderId}" in it stands for the business id. */
  returnUrl: string;
  /** The payment buys diamonds, so it can use the user's balance but not their diamonds. */
  isCharge?: boolean;
  /** Returns a refusal if it can no longer be paid. Called before any money moves. */
  obstacle?(): Refusal | undefined;
  onPaid(): void;
}

export interface PayOrder extends Bill {
  id: string;
  paidAt?: string;
}

export function createPayments(clock: Clock, ids: Ids, funds: Funds) {
  const bills = new Map<string, { bill: Bill; parameters: PayParameters }>();
  const payOrders = new Map<string, PayOrder>();

  const purseOf = ({ isCharge }: Bill) => (isCharge ? 'balance' : 'diamonds');

  function obstacleTo(payOrder: PayOrder) {
    return payOrder.paidAt ? refuse('订单已支付，请勿重复支付') : payOrder.obstacle?.();
  }

  /** The `KeyValues` that a service returns when it asks for a payment. */
  function request(bill: Bill): PayParameters {
    const parameters = { BizOrderId: bill.businessId, Money: bill.amount.toFixed(2), Sign: ids.hex('bill') };
    bills.set(parameters.Sign, { bill, parameters });
    return parameters;
  }

  /** Makes a pay order from parameters that have come back unchanged. */
  function open(parameters: PayParameters, payerId: string): PayOrder | Refusal {
    const issued = bills.get(String(parameters.Sign));
    const intact = Object.entries(issued?.parameters ?? {}).every(
      ([key, value]) => parameters[key] === value,
    );
    if (!issued || !intact || issued.bill.payerId !== payerId) return refuse('支付参数校验失败');

    const { bill } = issued;
    const id = `ZF${2025031800000 + ids.next('pay order')}`;
    const payOrder = { ...bill, id, returnUrl: bill.returnUrl.replaceAll('{OrderId}', bill.businessId) };
    payOrders.set(id, payOrder);
    return payOrder;
  }

  return {
    request,
    open,
    obstacleTo,
    all: () => [...payOrders.values()],
    get: (id: string | undefined) => payOrders.get(id ?? ''),
    ownFundsFor: (payOrder: PayOrder) => funds.of(payOrder.payerId)[purseOf(payOrder)],

    /** Takes `ownFunds` from the user's wallet; the rest counts as paid outside. Works once. */
    settle(payOrder: PayOrder, ownFunds: number) {
      const obstacle = obstacleTo(payOrder);
      if (obstacle) return obstacle;
      if (!(ownFunds >= 0 && ownFunds <= payOrder.amount)) return refuse('支付金额有误');

      const reason = { type: payOrder.purpose, remark: `单号 ${payOrder.businessId}` };
      const shortfall = ownFunds > 0 && funds.move(payOrder.payerId, purseOf(payOrder), -ownFunds, reason);
      if (shortfall) return shortfall;
      payOrder.paidAt = clock.stamp();
      payOrder.onPaid();
      return undefined;
    },

    requestDiamonds(payerId: string, amount: number, returnUrl: string) {
      const purpose = '兑换钻石';
      const businessId = `CZ${2025031800000 + ids.next('diamond purchase')}`;
      const onPaid = () => funds.move(payerId, 'diamonds', amount, { type: purpose });
      return request({ payerId, amount, purpose, businessId, returnUrl, isCharge: true, onPaid });
    },
  };
}

export type Payments = ReturnType<typeof createPayments>;
