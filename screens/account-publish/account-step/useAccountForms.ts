import { useRef, useState } from 'react';
import { type Form, useForm } from '#/components/form/useForm';
import { FormObjectType } from '#/core/api/form/codes';
import { addedServicesApi } from '#/core/api/game/addedServices';
import { OrderDealType } from '#/core/api/order/codes';
import { ContactFormId } from '#/core/constants/settings';
import type { FormRecord } from '#/core/forms/records';
import { jointStatus, useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { WizardInfo } from '#/core/navigation/params/accountPublish';
import { savedValues } from '#/core/publish/presets';
import { call } from '#/core/request/call';

/** Every row of the contact form enters its first value, so no other can be asked for. */
const askForFirst = (fields: FormRecord[]) =>
  fields.map((field, row) => (row === 0 ? field : { ...field, IsRequired: false }));

/** The forms of the step. Those of a transfer and of the services count only while they are switched on. */
export function useAccountForms(info: WizardInfo) {
  const { gameId, lastId, goodsTypeId, isSupportTransfer, isEdit, editShop } = info;
  const dealType = Number(info.dealType);
  const setup = { layout: 'wizard' as const, goods: { gameId, lastId, goodsTypeId } };
  const ofGoods = { ObjectId: gameId, TypeId: goodsTypeId };
  const accountType =
    dealType === OrderDealType.SellerDelivery ? FormObjectType.SellerAccount : FormObjectType.Account;

  const account = useForm({
    ...setup,
    query: { ...ofGoods, ObjectType: accountType },
    saved: savedValues(editShop?.AccountFormValue),
  });
  const transfer = useForm({
    ...setup,
    query: isSupportTransfer && { ...ofGoods, ObjectType: FormObjectType.SellerTransfer },
    saved: savedValues(editShop?.TransferFormValue),
  });
  const contact = useForm({
    ...setup,
    query: { ObjectId: ContactFormId, TypeId: '', ObjectType: FormObjectType.Contact },
    saved: savedValues(editShop?.ContectFormValue),
    prepare: askForFirst,
  });
  const offersServices = dealType === OrderDealType.Account;
  const services = useLoad(() => call(addedServicesApi.list, { parentId: goodsTypeId }), {
    enabled: offersServices,
  });

  const [wantsTransfer, setWantsTransfer] = useState(Boolean(editShop?.TradeSeleteItems?.IsTransfer));
  const [servicesOn, setServicesOn] = useState<Record<string, boolean>>(() =>
    Object.fromEntries((editShop?.ServiceList ?? []).map(({ ServiceId }) => [ServiceId, true])),
  );
  // Without the list an edit would drop the services that the goods have.
  const neededLists = isEdit && offersServices ? [services] : [];
  const offered = (services.data ?? []).filter(({ IsEnable }) => IsEnable);
  // Each lies in a component of its own, as their number varies.
  const serviceForms = useRef(new Map<string, Form>());

  /** The forms that go out. */
  const inUse = useStableCallback(() => ({
    account,
    transfer: isSupportTransfer && wantsTransfer ? transfer : undefined,
    services: offered.flatMap(({ Id }) => {
      const form = servicesOn[Id] && serviceForms.current.get(Id);
      return form ? [{ Id, form }] : [];
    }),
    contact,
  }));

  return {
    account,
    contact,
    status: jointStatus([account, contact, ...neededLists]),
    transfer: isSupportTransfer && { form: transfer, isOn: wantsTransfer, turn: setWantsTransfer },
    services: offered.map((service) => ({
      ...service,
      isOn: servicesOn[service.Id] ?? false,
      turn: (on: boolean) => setServicesOn((now) => ({ ...now, [service.Id]: on })),
      hold: (form: Form) => void serviceForms.current.set(service.Id, form),
    })),
    inUse,
    /** Whether all that goes out is there. Asks again for what has failed. */
    areLoaded() {
      const loads = [...listed(inUse()), ...neededLists];
      for (const { status, reload } of loads) if (status === 'failed') reload();
      return jointStatus(loads) === 'ready';
    },
  };
}

export type OfferedService = ReturnType<typeof useAccountForms>['services'][number];
export type FormsInUse = ReturnType<ReturnType<typeof useAccountForms>['inUse']>;

export const listed = ({ account, transfer, services, contact }: FormsInUse) => [
  account,
  ...(transfer ? [transfer] : []),
  ...services.map(({ form }) => form),
  contact,
];
