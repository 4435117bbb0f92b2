import type { Form } from '#/components/form/useForm';
import { SpecialAttribute } from '#/core/api/form/codes';
import type { FormValue } from '#/core/api/form/generalForm';
import type { CreateOrderResult, OrderOrigin } from '#/core/api/order/createOrder';
import type { Endpoint } from '#/core/api/service';
import { type FormRecord, roleRepeatComplaint } from '#/core/forms/records';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';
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
  /** What the order waits for, beside its form. */
  loads: readonly Load[];
  /** What the form asks for now. */
  total: string | undefined;
}

interface FormOrder<Request> {
  /** Is given what the requests of these forms share. */
  toRequest: (shared: SharedFields) => Request;
  /** Gets that request and nothing else: what goes out is compared with what was ordered before. */
  endpoint: Endpoint<Request, CreateOrderResult>;
  /** Looks whether the buyer would get what the screen shows, for as much, and otherwise shows what has changed. */
  isAsShown: (held?: Held) => Promise<boolean>;
  /** What was refused has probably changed in the last moment. */
  onRefused: () => unknown;
}

/** These forms mark the role's repeat as a password's, unless they ask for a password too. */
function borrowedRepeatComplaint(records: readonly FormRecord[]) {
  const asksPassword = records.some((record) => Number(record.SpecialAttribute) === Password);
  return asksPassword ? undefined : roleRepeatComplaint(records, PasswordRepeat);
}

/**
 * The checks and the hand-off of an order with one form: a top-up, or a purchase in the mall. Await it inside the
 * screen's `useSubmitLock`.
 */
export function useFormOrder({ goodsNumber, form, contact, consent, loads: others, total }: FormOrderParts) {
  const loads = [...others, form];
  const { placeOrder } = usePlaceOrder({ goodsNumber, total });

  async function order<Request>(
    isStillThere: IsStillThere,
    { toRequest, endpoint, ...rest }: FormOrder<Request>,
  ) {
    const checks = [consent, () => checkFilled(form), contact.complaint, () => loadComplaint(loads)];
    if (!passesInOrder(checks)) return;

    // The order is what the screen showed at the press, whatever is edited while the gate is asked.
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
        if (!created.ok && !isUnheard(created)) await rest.onRefused();
        return created;
      },
    });
  }

  return { order, loads };
}
