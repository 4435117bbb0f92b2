import type { Form } from '#/components/form/useForm';
import { SpecialAttribute } from '#/core/api/form/codes';
import type { FormValue } from '#/core/api/form/generalForm';
import type { CreateOrderResult, OrderOrigin } from '#/core/api/order/createOrder';
import { type FormRecord, roleRepeatComplaint } from '#/core/forms/records';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { isUnheard, type Outcome } from '#/core/request/outcome';
import {
  type Complaint,
  checkFilled,
  haveAnswered,
  type Load,
  passesAll,
  passesInOrder,
  valueComplaints,
} from '#/screens/order-confirm/form/checks';
import type { useOrderContact } from '#/screens/order-confirm/form/useOrderContact';
import { orderOrigin } from '#/screens/order-confirm/ordering/orderOrigin';
import { usePlaceOrder } from '#/screens/order-confirm/ordering/usePlaceOrder';

const { Password, PasswordRepeat } = SpecialAttribute;

type SharedFields = OrderOrigin & { FormValues: FormValue[]; ContactFormValues: Partial<FormValue>[] };

interface FormOrderParts {
  form: Form;
  contact: ReturnType<typeof useOrderContact>;
  consent: () => Complaint;
  /** What the order waits for, beside its form. */
  loads: readonly Load[];
  /** What the form asks for now. */
  total: string | undefined;
}

interface FormOrder {
  /** What the buyer has chosen, beside the forms. */
  choice: unknown;
  /** Is given what the requests of these forms share. */
  create: (shared: SharedFields) => Promise<Outcome<CreateOrderResult>>;
  /** Looks whether the goods still are what the screen shows, and otherwise shows what has changed. */
  isAsShown: () => Promise<boolean>;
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
export function useFormOrder({ form, contact, consent, loads: others, total }: FormOrderParts) {
  const loads = [...others, form];
  const { placeOrder, dialog } = usePlaceOrder({ total });
  const sharedFields = (): SharedFields => ({
    ...orderOrigin(),
    FormValues: form.store.values(),
    ContactFormValues: contact.values(),
  });

  async function order(isStillThere: IsStillThere, { choice, create, isAsShown }: FormOrder) {
    contact.retry();
    const isLoaded = haveAnswered(loads);
    if (!passesInOrder([consent, () => checkFilled(form), contact.complaint]) || !isLoaded) return;

    // The order is what the screen showed at the press, whatever is edited while the gate is asked.
    const records = form.store.records();
    const shared = sharedFields();
    await placeOrder(isStillThere, { choice, ...shared }, () => {
      if (!passesAll([...valueComplaints(records), borrowedRepeatComplaint(records)])) return undefined;
      return async () => {
        // Not before: a former order may have held the stock.
        if (!(await isAsShown())) return undefined;
        const created = await create(shared);
        // What was refused has probably changed in the last moment.
        if (!created.ok && !isUnheard(created)) await isAsShown();
        return created;
      };
    });
  }

  return { order, loads, dialog };
}
