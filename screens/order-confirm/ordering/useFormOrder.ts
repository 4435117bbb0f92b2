import type { Form } from '#/components/form/useForm';
import { SpecialAttribute } from '#/core/api/form/codes';
import type { FormValue } from '#/core/api/form/generalForm';
import type { CreateOrderResult, OrderOrigin } from '#/core/api/order/createOrder';
import type { Endpoint } from '#/core/api/service';
import { type FormRecord, roleRepeatComplaint } from '#/core/forms/records';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import {
  type Complaint,
  checkFilled,
  type Load,
  loadComplaint,
  passesAll,
  passesInOrder,
  valueComplaints,
} from '#/screens/order-confirm/form/checks';
import type { useOrderContact } from '#/screens/order-confirm/form/useOrderContact';
import { orderOrigin } from '#/screens/order-confirm/ordering/orderOrigin';
import type { Held } from '#/screens/order-confirm/ordering/useFormerOrder';
import { usePlaceOrder } from '#/screens/order-confirm/ordering/usePlaceOrder';

const { Password, PasswordRepeat } = SpecialAttribute;

type SharedFields = OrderOrigin & { FormValues: FormValue[]; ContactFormValues: Partial<FormValue>[] };

interface FormOrderParts {
  goodsNumber: string;
  form: Form;
  contact: ReturnType<typeof useOrderContact>;
  consent: () => Complaint;
  /** What must have loaded before the order is sent, besides its form. */
  loads: readonly Load[];
  /** The price that the form shows now. */
  total: string | undefined;
}

interface FormOrder<Request> {
  /** Builds the request from the fields that all these forms share. */
  toRequest: (shared: SharedFields) => Request;
  /** Receives the request from `toRequest` unchanged, since that is also compared with earlier orders. */
  endpoint: Endpoint<Request, CreateOrderResult>;
  /** Checks that the goods and their price are still as the screen shows them. If not, shows what has changed. */
  isAsShown: (held?: Held) => Promise<boolean>;
  /** Called after a refusal. Reload here: the goods have probably changed in the last moment. */
  onRefused: () => unknown;
}

/** In a form without a password, the field marked as a repeated password repeats the role name. */
function borrowedRepeatComplaint(records: readonly FormRecord[]) {
  const asksPassword = records.some((record) => Number(record.SpecialAttribute) === Password);
  return asksPassword ? undefined : roleRepeatComplaint(records, PasswordRepeat);
}

/** Checks and places an order with one form: a top-up or a mall purchase. Await `order` inside `useSubmitLock`. */
export function useFormOrder({ goodsNumber, form, contact, consent, loads: others, total }: FormOrderParts) {
  const loads = [...others, form];
  const { placeOrder } = usePlaceOrder({ goodsNumber, total });

  async function order<Request>(
    isStillThere: IsStillThere,
    { toRequest, endpoint, ...rest }: FormOrder<Request>,
  ) {
    const checks = [consent, () => checkFilled(form), contact.complaint, () => loadComplaint(loads)];
    if (!passesInOrder(checks)) return;

    // Order what the screen showed at the press, even if the form is edited during the real-name check.
    const records = form.store.records();
    const request = toRequest({
      ...orderOrigin(),
      FormValues: form.store.values(),
      ContactFormValues: contact.values(),
    });
    await placeOrder(isStillThere, {
      request,
      passes: () => passesAll([...valueComplaints(records), borrowedRepeatComplaint(records)]),
      isAsShown: rest.isAsShown,
      async create(checked) {
        const created = await call(endpoint, checked);
        if (!created.ok && !hasNoAnswer(created)) await rest.onRefused();
        return created;
      },
    });
  }

  return { order, loads };
}
