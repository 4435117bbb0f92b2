import { useEffect, useRef } from 'react';
import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type { OfferStatus } from '#/core/api/goods/merchantOffers';
import { appEvents } from '#/core/events/appEvents';
import { createStore } from '#/core/hooks/createStore';
import { isPartPage } from '#/core/hooks/endRules';
import { keeping, type Page, type PageAnswer, type PageContext } from '#/core/hooks/pages';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { useReturnToTop } from '#/core/hooks/useRecordList';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { markFront } from '#/core/navigation/navigate';
import { DOUBLE_TAP_MS } from '#/core/platform/gestures/doubleTap';
import { joinGameInfo } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import { NO_NETWORK, toastSoon } from '#/core/request/failures';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { mayTrade } from '#/screens/merchant-malls/offers/mayTrade';
import { type AnyOffer, type Named, numberOf, type OfferListSetup } from './setup';

/** -1 is for all offers. */
export type OfferTab = OfferStatus | -1;

export type OffersState<Offer extends AnyOffer> = ReturnType<typeof useOffers<Offer>>;

/**
 * The numbers of offers that an action is changing. Kept outside the hook: the action goes on after the list has
 * closed.
 */
const underWay = createStore<ReadonlySet<string>>(new Set());

/** A merchant's offers under tabs for their states, and the actions on them. */
export function useOffers<Offer extends AnyOffer>(setup: OfferListSetup<Offer>) {
  const { merchant, load, name, reloadsOn, api, done } = setup;
  const isMounted = useIsMounted();
  const edits = useRef(0);
  /** True if offers may have changed since the whole list last loaded. Don't trust any row then. */
  const isStale = useRef(false);

  async function getList(
    PageIndex: number,
    context: PageContext<Named<Offer>, OfferTab>,
  ): PageAnswer<Page<Named<Offer>>> {
    const before = edits.current;
    const { query: Status, options } = context;
    const page = await load({ PageIndex, PageSize: PAGE_SIZE, Status }, options);
    if (!page.ok) return page;
    const offers = page.data?.PageResult ?? [];
    const join = (offer: Offer, entry: GameInfoListEntry): Named<Offer> => ({ ...offer, ...name(entry) });
    const named = await joinGameInfo(offers, join, options);
    // Load again: an offer was changed in its row meanwhile, and this answer may be older.
    if (edits.current !== before) return getList(PageIndex, context);
    // Rows without names count as outdated too: an offer's screens need the ids that come with the names.
    const isNamed = named.additions.every(({ ok }) => ok);
    if (context.isCurrent()) isStale.current = !isNamed || (isStale.current && !context.isFirst);
    return { ...named, ended: isPartPage(offers, PAGE_SIZE) };
  }

  const { scroller, returnToTop } = useReturnToTop<Named<Offer>>();
  const list = usePagedList<Named<Offer>, OfferTab>({
    query: -1,
    keyOf: numberOf,
    recall: keeping('GameTitle', 'GameQuFuName', 'GameGoodsName', 'GameId', 'Icon'),
    load: getList,
  });
  const { reload, setRows, currentRows } = list;

  const loadChanges = useStableCallback(async () => {
    // This list has closed, but may have been opened anew: tell the new one.
    if (!isMounted()) return appEvents.emit(setup.changed);
    const before = currentRows();
    isStale.current = true;
    // A page that is still loading may be older than the change.
    edits.current += 1;
    await reload();
    // Scroll to an offer that has just been added, as it comes first.
    const [first] = currentRows();
    if (first && !before.some((row) => numberOf(row) === numberOf(first))) returnToTop();
  });

  useEffect(() => {
    const listeners = reloadsOn.map((event) => appEvents.on(event, loadChanges));
    return () => {
      for (const stop of listeners) stop();
    };
  }, [reloadsOn, loadChanges]);

  /** The current offer. `undefined` if the list no longer shows it or failed to reload. */
  async function upToDate(offer: Named<Offer>) {
    if (isStale.current) await reload();
    if (isStale.current) toastSoon(NO_NETWORK);
    return isStale.current ? undefined : currentRows().find((row) => numberOf(row) === numberOf(offer));
  }

  /** Loads the current state of one offer. Reloads the list only if the offer is no longer on its page. */
  async function lookUp(offer: Named<Offer>) {
    const place = currentRows().findIndex((row) => numberOf(row) === numberOf(offer));
    const PageIndex = Math.max(0, Math.floor(place / PAGE_SIZE)) + 1;
    const page = await load({ PageIndex, PageSize: PAGE_SIZE, Status: list.query });
    if (!page.ok) return undefined;
    const found = page.data?.PageResult?.find((each) => numberOf(each) === numberOf(offer));
    if (!found) await loadChanges();
    return found;
  }

  /** Ignores a press while the same offer's last action is under way. Other offers are not blocked. */
  async function once(offer: Offer, work: () => Promise<unknown>) {
    const number = numberOf(offer);
    if (underWay.get().has(number)) return;
    underWay.set(new Set([...underWay.get(), number]));
    try {
      await work();
    } finally {
      underWay.set(new Set([...underWay.get()].filter((each) => each !== number)));
    }
  }

  const open = useSubmitLock(async (isStillThere, openScreen: () => void) => {
    if ((await mayTrade(merchant)) && isStillThere()) openScreen();
  });

  /** Blocks the offer until the list has reloaded, also after a failure: the offer may have changed elsewhere. */
  const carryOut = useThrottledPress(
    (action: keyof typeof api, offer: Offer) =>
      once(offer, async () => {
        if (!(await mayTrade(merchant))) return;
        const answer = await call(api[action], { ListShopNumber: [numberOf(offer)] });
        if (answer.ok) ToastUtil.showText(done[action]);
        await loadChanges();
      }),
    // At the second tap of a double tap, the button may already do the opposite.
    DOUBLE_TAP_MS,
    (_, offer) => numberOf(offer),
  );

  return {
    setup,
    list,
    scroller,
    /** Scrolls to the top, unlike a reload: an offer that has changed should stay where it was. */
    select(tab: OfferTab) {
      scroller.current?.scrollToOffset({ offset: 0, animated: false });
      list.refresh(tab);
    },
    once,
    upToDate,
    lookUp,
    loadChanges,

    add: () => open(setup.openAdding),
    openFor(offer: Named<Offer>, openScreen: (offer: Named<Offer>) => void) {
      const isStillThere = markFront();
      return once(offer, async () => {
        const current = await upToDate(offer);
        if (current && isStillThere()) await open(() => openScreen(current));
      });
    },

    carryOut,

    /** Shows a change that the service has confirmed. */
    edit(offer: Offer, change: (row: Named<Offer>) => Named<Offer>) {
      edits.current += 1;
      setRows((rows) => rows.map((row) => (numberOf(row) === numberOf(offer) ? change(row) : row)));
    },
  };
}
