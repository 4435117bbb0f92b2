/*
 * Loads and shows the requests of one tab, page by page. Each tab has a list state of its own, and
 * `isShown` is handed on for the list to act on.
 */
import { usePagedList } from '#/core/hooks/usePagedList';
import type { ListedRequest } from '#/core/orders/priceReductions';
import { loadRequests, recallGoods } from './loadRequests';
import { RequestList } from './RequestList';
import type { Side } from './sides';

interface RequestPageProps {
  side: Side;
  /** The page's `TabStatus`. */
  type: string;
  isShown: boolean;
}

export function RequestPage({ side, type, isShown }: RequestPageProps) {
  const list = usePagedList<ListedRequest>({
    keyOf: ({ Id }) => Id,
    recall: recallGoods,
    // No `Keyword` goes along, which makes `loadRequests` keep a refusal quiet.
    load: (PageIndex, context) => loadRequests({ TabStatus: type, RoleType: side.role, PageIndex }, context),
  });

  return <RequestList side={side} list={list} isShown={isShown} />;
}
