import { useLayoutEffect, useState } from 'react';
import type { PublishRouteParams } from '#/core/navigation/params/sell';
import { editedDraft, newDraft, type PublishKind } from '#/core/publish/draft';
import { createDraftStore } from './draftStore';
import { usePublishLoads } from './usePublishLoads';

export interface PublishSetup {
  kind: PublishKind;
  params: PublishRouteParams;
}

/**
 * The one form in which goods are published and edited. It gives all that its rows and its page draw. What the seller
 * enters is in `draft`, the account in `account.store`.
 */
export function usePublishForm({ kind, params }: PublishSetup) {
  const loads = usePublishLoads(kind, params);
  const { status, shop, stored } = loads;
  const [draft] = useState(createDraftStore);

  const isReady = status === 'ready';
  useLayoutEffect(() => {
    if (isReady) draft.start(stored ? editedDraft(shop, stored) : newDraft(shop, kind));
  }, [isReady, draft, stored, shop, kind]);

  return { ...loads, kind, params, draft };
}

export type PublishForm = ReturnType<typeof usePublishForm>;
