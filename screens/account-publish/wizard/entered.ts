import { useEffect, useState } from 'react';
import { createDraftStore } from '#/components/form/publish/draftStore';
import type { FormValue } from '#/core/api/form/generalForm';
import { createStore } from '#/core/hooks/createStore';
import type { WizardInfo } from '#/core/navigation/params/accountPublish';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';

/** The forms of the second step by their names, and what is switched on there. */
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
 * What has been entered into the later steps. A seller who goes back to correct an earlier one finds it again. It goes with
 * the wizard, and once the goods are published.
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
