import { useState } from 'react';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { useForm } from '#/components/form/useForm';
import { FormObjectType } from '#/core/api/form/codes';
import type { FormQuery } from '#/core/api/form/generalForm';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';
import { SwitchedForm } from '#/screens/account-publish/parts/SwitchedForm';
import type { Offers } from './useOffers';

/** Delays the services' forms, so that those that every seller sees load first. */
const SERVICE_DELAY_MS = 1000;

interface OfferedFormsProps {
  form: PublishEntry;
  offers: Offers;
}

/** What the seller can offer with the account: its transfer, and services. Each has a form of its own. */
export function OfferedForms({ form, offers }: OfferedFormsProps) {
  const { gameId, goodsTypeId } = form.params;
  const [isDue, setDue] = useState(false);
  useDelayedEffect(() => setDue(true), SERVICE_DELAY_MS, offers.services.length > 0);
  return (
    <>
      {offers.canTransfer && (
        <OfferedForm
          form={form}
          title="是否支持过户"
          query={{ ObjectId: gameId, TypeId: goodsTypeId, ObjectType: FormObjectType.SellerTransfer }}
          leavingClears
        />
      )}
      {offers.services.map(({ Id, SellName = '' }) => (
        <OfferedForm
          key={Id}
          form={form}
          title={SellName}
          query={isDue && { ObjectId: gameId, TypeId: Id, ObjectType: FormObjectType.SellerService }}
        />
      ))}
    </>
  );
}

interface OfferedFormProps {
  form: PublishEntry;
  title: string;
  query: FormQuery | false;
  leavingClears?: boolean;
}

function OfferedForm({ form: { account }, title, query, leavingClears }: OfferedFormProps) {
  const [isOn, setOn] = useState(false);
  const form = useForm({ layout: 'publish', query, goods: account.goods });
  return <SwitchedForm title={title} form={form} isOn={isOn} turn={setOn} leavingClears={leavingClears} />;
}
