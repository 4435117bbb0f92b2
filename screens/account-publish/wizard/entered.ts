import { useEffect, useState } from 'react';
import { createDraftStore } from '#/components/form/publish/draftStore';
import type { FormValue } from '#/core/api/form/generalForm';
import { createStore } from '#/core/hooks/createStore';
import type { WizardInfo } from '#/core/navigation/params/accountPublish';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';

/** The second step's entries by the form's name, and which optional forms are switched on. */
interface AccountEntries {
  values: Readonly<Record<string, FormValue[]>>;
  wantsTransfer: boolean;
  servicesOn: Readonly<Record<string, boolean>>;
}

const goodsOf = (info: WizardInfo) =>
  [info.lastId, goodsTypeOf(info), info.dealType, info.shopNo, info.groupId].join(' ');

const nothingYet = (goods: string) => ({
  goods,
  account: createStore<AccountEntries | undefined>(undefined, { outlivesUser: true }),
  terms: createDraftStore(),
});

const latest = createStore<ReturnType<typeof nothingYet> | undefined>(undefined);

/**
 * What the seller has entered in the later steps. Kept while the seller goes back to correct an earlier step. Dropped
 * when the wizard closes or the goods are published.
 */
export function useEntered(info: WizardInfo) {
  const [entered] = useState(() => {
    const former = latest.get();
    return former?.goods === goodsOf(info) ? former : nothingYet(goodsOf(info));
  });
  useEffect(() => latest.set(entered), [entered]);
  return entered;
}

export const forgetEntered = () => latest.set(undefined);
