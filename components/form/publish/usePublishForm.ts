import { useLayoutEffect, useState } from 'react';
import { editedDraft, newDraft } from '#/core/publish/draft';
import { createDraftStore } from './draftStore';
import { usePresets } from './usePresets';
import { type PublishSetup, usePublishLoads } from './usePublishLoads';
import { useSubmission } from './useSubmission';

/**
 * The one form in which goods are published and edited. It gives all that its rows and its page draw. What the seller
 * enters is in `draft`, the account in `account.store`.
 */
export function usePublishForm(setup: PublishSetup) {
  const { kind } = setup;
  const loads = usePublishLoads(setup);
  const { status, shop, stored } = loads;
  const [draft] = useState(createDraftStore);

  const isReady = status === 'ready';
  useLayoutEffect(() => {
    if (isReady) draft.start(stored ? editedDraft(shop, stored) : newDraft(shop, kind));
  }, [isReady, draft, stored, shop, kind]);

  const presets = usePresets({
    params: setup.params,
    account: loads.account,
    onFilled: () => draft.enter({ isSave: false }),
  });
  const submission = useSubmission({ ...setup, ...loads, draft, presets });

  return { ...setup, ...loads, ...submission, draft, presets };
}

export type PublishForm = ReturnType<typeof usePublishForm>;
