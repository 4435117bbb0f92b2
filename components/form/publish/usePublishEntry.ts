import { useLayoutEffect, useState } from 'react';
import type { FieldCheckResult } from '#/core/forms/values';
import { useTimeout } from '#/core/hooks/useTimeout';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { editedDraft, newDraft, type PublishKind } from '#/core/publish/draft';
import { Section } from '#/core/publish/rows';
import { useUploadWatch } from '#/core/uploads/uploadWatch';
import { createDraftStore } from './draftStore';
import { type PublishSetup, usePublishLoads } from './usePublishLoads';

const KEYBOARD_MS = 600;

/**
 * What a publish form loads and holds: all that its rows draw. What the seller enters is in `draft`, the account in
 * `account.store`.
 */
export function usePublishEntry<Kind extends PublishKind>(setup: PublishSetup<Kind>) {
  const { kind } = setup;
  const loads = usePublishLoads(setup);
  const { status, shop, stored } = loads;
  const [draft] = useState(createDraftStore);
  const uploads = useUploadWatch();
  const opening = useTimeout();

  const isReady = status === 'ready';
  useLayoutEffect(() => {
    if (isReady) draft.start(stored ? editedDraft(shop, stored) : newDraft(shop, kind));
  }, [isReady, draft, stored, shop, kind]);

  return {
    ...setup,
    ...loads,
    ...uploads,
    draft,
    /** Lets the keyboard leave before the next thing comes. Of two presses meanwhile only the later one counts. */
    openAfterKeyboard(open: () => void) {
      dismissKeyboard();
      opening.start(open, KEYBOARD_MS);
    },
    /** Marks the rows in which something was found, and tells whether there was nothing to mark. */
    passes(findings: readonly FieldCheckResult[]) {
      draft.showFindings(findings);
      loads.account.store.showFindings(findings.filter(({ section }) => section === Section.Account));
      return findings.length === 0;
    },
  };
}

export type PublishEntry<Kind extends PublishKind = PublishKind> = ReturnType<typeof usePublishEntry<Kind>>;
