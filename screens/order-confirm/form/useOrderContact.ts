import { useContactPhone, WRONG_PHONE } from '#/components/form/useContactPhone';
import type { FormValue } from '#/core/api/form/generalForm';
import type { Complaint } from '#/screens/order-confirm/form/checks';

/** The contact phone, in the form that an order needs. */
export function useOrderContact(enabled: boolean, goodsLastId?: string) {
  const contact = useContactPhone({ enabled, goodsLastId });
  return {
    ...contact,
    /** The confirm button waits for the stored number. If that number fails to load, the buyer can type one. */
    load: {
      status: contact.status === 'ready' && contact.isPhoneLoading ? ('loading' as const) : contact.status,
      isEnabled: enabled,
      reload: contact.retry,
    },
    /** A contact form without fields needs no phone. A contact form that has not loaded blocks the order. */
    complaint(): Complaint {
      if (contact.status !== 'ready') return WRONG_PHONE;
      return contact.row && contact.complaint();
    },
    /** The form's values, one entry for each field. */
    allValues: contact.values,
    /** Always one entry: the first field's value, or an empty entry if there is no field. */
    values: (): Partial<FormValue>[] => [contact.values()[0] ?? {}],
  };
}
