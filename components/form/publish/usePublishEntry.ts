import { useLayoutEffect, useState } from 'react';
import type { FieldCheckResult } from '#/core/forms/values';
import { editedDraft, newDraft, type PublishKind } from '#/core/publish/draft';
import { Section } from '#/core/publish/rows';
import { createDraftStore } from './draftStore';
import { type PublishSetup, usePublishLoads } from './usePublishLoads';

/**
 * What a publish form loads and holds: all that its rows draw. What the seller enters is in `draft`, the account in
 * `account.store`.
 */
export function usePublishEntry<Kind extends PublishKind>(setup: PublishSetup<Kind>) {
  const { kind } = setup;
  const loads = usePublishLoads(setup);
  const { status, shop, stored } = loads;
  const [draft] = useState(createDraftStore);

  const isReady = status === 'ready';
  useLayoutEffect(() => {
    if (isReady) draft.start(stored ? editedDraft(shop, stored) : newDraft(shop, kind));
  }, [isReady, draft, stored, shop, kind]);

  return {
    ...setup,
    ...loads,
    draft,
    /** Marks the rows in which something was found, and tells whether there was nothing to mark. */
    passes(findings: readonly FieldCheckResult[]) {
      draft.showFindings(findings);
      loads.account.store.showFindings(findings.filter(({ section }) => section === Section.Account));
      return findings.length === 0;
    },
  };
}

export type PublishEntry<Kind extends PublishKind = PublishKind> = ReturnType<typeof usePublishEntry<Kind>>;
