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
 * Loads what a publish form's rows need, and holds what the seller enters: the account in `account.store`, the form's
 * own rows in `draft`.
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
    /** Calls `open` once the keyboard has closed. If another press comes meanwhile, only the later one counts. */
    openAfterKeyboard(open: () => void) {
      dismissKeyboard();
      opening.start(open, KEYBOARD_MS);
    },
    /** Shows a check's findings in their rows. Returns whether there were none. */
    passes(findings: readonly FieldCheckResult[]) {
      draft.showFindings(findings);
      loads.account.store.showFindings(findings.filter(({ section }) => section === Section.Account));
      return findings.length === 0;
    },
  };
}

export type PublishEntry<Kind extends PublishKind = PublishKind> = ReturnType<typeof usePublishEntry<Kind>>;
