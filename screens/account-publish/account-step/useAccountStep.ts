import { SpecialAttribute } from '#/core/api/form/codes';
import { textIn } from '#/core/forms/records';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { pushTitled } from '#/core/navigation/navigate';
import type { AccountPublishParams } from '#/core/navigation/params/accountPublish';
import { useUploadWatch } from '#/core/uploads/uploadWatch';
import { passesChecks } from './checks';
import { useTradeProof } from './proof/useTradeProof';
import { toTradeStep } from './request';
import { listed, useAccountForms } from './useAccountForms';

/** State of the wizard's account step, and its "next" button. */
export function useAccountStep(step: AccountPublishParams['PublishAccountSecondPage']) {
  const forms = useAccountForms(step.info);
  const proof = useTradeProof(step.info, forms.account);
  const { watchUpload, haveArrived } = useUploadWatch();

  /** Returns a function that tells whether the entries are still the same. */
  function markEntered() {
    const entered = () => listed(forms.inUse()).map(({ store }) => store.records());
    const marked = entered();
    return () => entered().every((records, index) => records === marked[index]);
  }

  const next = useSubmitLock(async (isStillThere) => {
    if (!forms.areLoaded() || !(await haveArrived()) || !isStillThere()) return;
    // If the entries change during the checks, stop: no half-typed password may be sent.
    const isStillEntered = markEntered();
    if (!(await proof.isCleared()) || !(await haveArrived()) || !isStillThere() || !isStillEntered()) return;

    const inUse = forms.inUse();
    if (!passesChecks(inUse, step.info)) return;
    const { account, transfer, services, contact } = inUse;
    const entries = {
      number: textIn(account.store.records(), SpecialAttribute.GameAccount),
      password: textIn(account.store.records(), SpecialAttribute.Password),
      account: account.store.values(),
      contact: contact.store.records(),
      transfer: transfer?.store.values(),
      services: services.map(({ Id, form }) => ({
        ServiceId: Id,
        IsOpen: true,
        ServiceForm: form.store.values(),
      })),
      proof: proof.given(),
    };
    pushTitled('PublishAccountThirdPage', '', toTradeStep(step, entries));
  });

  return { ...forms, proof, next, watchUpload };
}
