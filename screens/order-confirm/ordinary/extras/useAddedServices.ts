import { useState } from 'react';
import type { Form } from '#/components/form/useForm';
import { addedServicesApi, type ValueAddedService } from '#/core/api/game/addedServices';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import { serviceFee } from '#/screens/order-confirm/ordinary/money/fees';

/** The value-added services that the goods offer, and those that the buyer has switched on. */
export function useAddedServices(ids: string[] | null | undefined, amount: number) {
  const list = useLoad((options) => call(addedServicesApi.byIds, ids ?? [], options), {
    key: ids,
    enabled: Boolean(ids?.length),
  });
  const [known, setKnown] = useState<ValueAddedService[]>([]);
  if (list.data && list.data !== known) setKnown(list.data);
  /** By id, the form of each service that is on. */
  const [formLists, setFormLists] = useState<Record<string, Form | undefined>>({});
  // While new `ids` load, services that are still offered stay, with what has been entered.
  const offered = list.data ?? known.filter(({ Id }) => ids?.includes(Id));

  return {
    offered,
    chosen: offered.flatMap((service) => {
      const formList = formLists[service.Id];
      return formList ? [{ Id: service.Id, fee: serviceFee(service, amount), formList }] : [];
    }),
    report: (id: string, formList: Form | undefined) => setFormLists((now) => ({ ...now, [id]: formList })),
  };
}
