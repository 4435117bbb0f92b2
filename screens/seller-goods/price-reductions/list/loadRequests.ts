/*
 * Loads one page of price-reduction requests and adds what their cards need. It takes up to three
 * steps in a row: the requests, then the summaries of their goods, then the game info joined on to
 * both. After each of the first two it asks `isCurrent`, so that an outdated load stops early. If
 * the summaries fail, the requests are still shown.
 */
import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { easyDetailApi } from '#/core/api/goods/easyDetail';
import { type PriceReductionQuery, priceReductionsApi } from '#/core/api/order/priceReductions';
import { isShortPage } from '#/core/hooks/endRules';
import { keeping, type PageContext } from '#/core/hooks/pages';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import type { ListedRequest } from '#/core/orders/priceReductions';
import { joinGameInfo } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { NO_ANSWER } from '#/core/request/outcome';

type Query = Pick<PriceReductionQuery, 'TabStatus' | 'RoleType' | 'PageIndex' | 'Keyword'>;

const queryList = ({ TabStatus, RoleType, PageIndex, Keyword }: Query, options: CallOptions) =>
  call(
    priceReductionsApi.list,
    // `OrderBy` is fixed, since the lists offer no other order.
    { TabStatus, OrderBy: '1', RoleType, PageIndex, PageSize: PAGE_SIZE, Keyword },
    // Only a search shows the service's refusal.
    { ...options, quiet: Keyword === undefined },
  );

/**
 * These are the fields that `loadRequests` adds to a request. A field added there belongs here,
 * too.
 */
export const recallGoods = keeping<ListedRequest>(
  'gameInfo',
  'LastId',
  'GoodsType',
  'Title',
  'OriginalPrice',
  'DealType',
);

/** One page with all that its cards show. */
export async function loadRequests(
  query: Query,
  { options, isCurrent }: Pick<PageContext<ListedRequest>, 'options' | 'isCurrent'>,
) {
  const page = await queryList(query, options);
  if (!page.ok) return page;
  if (!isCurrent()) return NO_ANSWER;
  const requests = page.data?.PageResult ?? [];
  // The end is judged by the number of requests in the answer, before anything is joined to them.
  const ended = isShortPage(requests, PAGE_SIZE);
  // Without requests there are no goods to ask about, so the second call is spared.
  if (requests.length === 0) return { rows: [], ended };

  const summaries = await call(
    easyDetailApi.list,
    requests.map(({ ShopNo }) => ShopNo),
    options,
  );
  if (!isCurrent()) return NO_ANSWER;
  // The rows go out with an empty `gameInfo`, which the cards can show, and the failure goes along
  // in `additions`.
  if (!summaries.ok) {
    const rows = requests.map((request): ListedRequest => ({ ...request, gameInfo: {} }));
    return { rows, ended, additions: [summaries] };
  }
  // Summaries are matched to requests by position, so they must come in the order of the `ShopNo`s
  // sent. A request without a summary gets an empty `LastId` and undefined for the rest.
  const known = requests.map((request, index) => {
    const { LastId = '', GoodsType, Title, OriginalPrice, DealType } = summaries.data?.[index] ?? {};
    return { ...request, LastId, GoodsType, Title, OriginalPrice, DealType };
  });
  const join = (request: (typeof known)[number], gameInfo: GameInfoListEntry): ListedRequest => ({
    ...request,
    gameInfo,
  });
  const named = await joinGameInfo(known, join, options);
  return { ...named, ended };
}
