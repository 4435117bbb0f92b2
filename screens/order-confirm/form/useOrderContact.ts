import { useContactPhone, WRONG_PHONE } from '#/components/form/useContactPhone';
import type { FormValue } from '#/core/api/form/generalForm';
import type { Complaint } from '#/screens/order-confirm/form/checks';

/** The contact phone as an order carries it. */
export function useOrderContact(enabled: boolean, goodsLastId?: string) {
  const contact = useContactPhone({ enabled, goodsLastId });
  return {
    ...contact,
    /** For the confirm button. Without the stored number one can still be typed. */
    load: {
      status: contact.status === 'ready' && contact.isPhoneLoading ? ('loading' as const) : contact.status,
      isEnabled: enabled,
      reload: contact.retry,
    },
    /** A form without fields asks for no phone; one that has not answered cannot be passed. */
    complaint(): Complaint {
      if (contact.status !== 'ready') return WRONG_PHONE;
      return contact.row && contact.complaint();
    },
    /** One entry for each field. */
    allValues: contact.values,
    /** Always one entry. */
    values: (): Partial<FormValue>[] => [contact.values()[0] ?? {}],
  };
}
