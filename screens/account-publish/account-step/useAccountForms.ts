import { useEffect, useRef, useState } from 'react';
import { type Form, useForm } from '#/components/form/useForm';
import { FormObjectType } from '#/core/api/form/codes';
import type { FormValue } from '#/core/api/form/generalForm';
import { addedServicesApi } from '#/core/api/game/addedServices';
import { OrderDealType } from '#/core/api/order/codes';
import { ContactFormId } from '#/core/constants/settings';
import type { FormRecord } from '#/core/forms/records';
import { jointStatus, useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { WizardInfo } from '#/core/navigation/params/accountPublish';
import { savedValues } from '#/core/publish/presets';
import { call } from '#/core/request/call';
import { useEntered } from '#/screens/account-publish/wizard/entered';

/** All rows of the contact form edit its first field, so only that one can be required. */
const askForFirst = (fields: FormRecord[]) =>
  fields.map((field, row) => (row === 0 ? field : { ...field, IsRequired: false }));

/** A form's entries, in the format of `useForm`'s `saved`. */
const entriesOf = ({ store }: Form) =>
  store.records().map(({ FldGuid, Value = '' }): FormValue => ({ FldId: FldGuid, FldValue: Value }));

/** The forms of the account step. The transfer form and the service forms count only while they are switched on. */
export function useAccountForms(info: WizardInfo) {
  const { gameId, lastId, goodsTypeId, isSupportTransfer, isEdit, editShop } = info;
  const dealType = Number(info.dealType);
  const setup = { layout: 'wizard' as const, goods: { gameId, lastId, goodsTypeId } };
  const ofGoods = { ObjectId: gameId, TypeId: goodsTypeId };
  const { account: entered } = useEntered(info);
  const [former] = useState(entered.get);
  const accountType =
    dealType === OrderDealType.SellerDelivery ? FormObjectType.SellerAccount : FormObjectType.Account;

  const account = useForm({
    ...setup,
    query: { ...ofGoods, ObjectType: accountType },
    saved: former?.values.account ?? savedValues(editShop?.AccountFormValue),
  });
  const transfer = useForm({
    ...setup,
    query: isSupportTransfer && { ...ofGoods, ObjectType: FormObjectType.SellerTransfer },
    saved: former?.values.transfer ?? savedValues(editShop?.TransferFormValue),
  });
  const contact = useForm({
    ...setup,
    query: { ObjectId: ContactFormId, TypeId: '', ObjectType: FormObjectType.Contact },
    saved: former?.values.contact ?? savedValues(editShop?.ContectFormValue),
    prepare: askForFirst,
  });
  const offersServices = dealType === OrderDealType.Account;
  const services = useLoad((options) => call(addedServicesApi.list, { parentId: goodsTypeId }, options), {
    enabled: offersServices,
  });

  const [wantsTransfer, setWantsTransfer] = useState(
    former?.wantsTransfer ?? Boolean(editShop?.TradeSeleteItems?.IsTransfer),
  );
  const [servicesOn, setServicesOn] = useState(
    () =>
      former?.servicesOn ??
      Object.fromEntries((editShop?.ServiceList ?? []).map(({ ServiceId }) => [ServiceId, true])),
  );
  // Without this list, saving an edit would remove the services that the goods have.
  const neededLists = isEdit && offersServices ? [services] : [];
  const offered = (services.data ?? []).filter(({ IsEnable }) => IsEnable);
  // Each service has its form in a `ServiceForm`, as a varying number of hooks cannot be called here.
  const serviceForms = useRef(new Map<string, Form>());

  const keep = useStableCallback(() => {
    const forms = Object.entries({ account, transfer, contact, ...Object.fromEntries(serviceForms.current) });
    // A form that has not loaded yet after the seller's return keeps its former entries.
    const filled = forms.filter(([, { fields }]) => fields.length > 0);
    const values = Object.fromEntries(filled.map(([name, form]) => [name, entriesOf(form)]));
    entered.set({ wantsTransfer, servicesOn, values: { ...former?.values, ...values } });
  });
  useEffect(() => keep, [keep]);

  /** The forms that are sent. */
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
      saved:
        former?.values[service.Id] ??
        savedValues(editShop?.ServiceList?.find(({ ServiceId }) => ServiceId === service.Id)?.ServiceForm),
      isOn: servicesOn[service.Id] ?? false,
      turn: (on: boolean) => setServicesOn((now) => ({ ...now, [service.Id]: on })),
      hold: (form: Form) => void serviceForms.current.set(service.Id, form),
    })),
    inUse,
    /** Whether everything to be sent has loaded. Reloads what has failed. */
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
