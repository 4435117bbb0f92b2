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

/** Numbers of offers on which a press is at work. Leaving the list and opening it again does not end that. */
const underWay = createStore<ReadonlySet<string>>(new Set());

/** A merchant's offers under tabs for their states, and what can be done with them. */
export function useOffers<Offer extends AnyOffer>(setup: OfferListSetup<Offer>) {
  const { merchant, load, name, reloadsOn, api, done } = setup;
  const isMounted = useIsMounted();
  const edits = useRef(0);
  /** Offers have changed, or may have, and the list has not wholly loaded since: none of its rows can be trusted. */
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
    // An offer that has been changed in its row meanwhile may have been sent as it was.
    if (edits.current !== before) return getList(PageIndex, context);
    // The screens of an offer need the ids that come with its names.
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
    // The list may have been opened anew.
    if (!isMounted()) return appEvents.emit(setup.changed);
    const before = currentRows();
    isStale.current = true;
    // A page that is on its way may be older than that.
    edits.current += 1;
    await reload();
    // The merchant looks for an offer that has just been added.
    const [first] = currentRows();
    if (first && !before.some((row) => numberOf(row) === numberOf(first))) returnToTop();
  });

  useEffect(() => {
    const listeners = reloadsOn.map((event) => appEvents.on(event, loadChanges));
    return () => {
      for (const stop of listeners) stop();
    };
  }, [reloadsOn, loadChanges]);

  /** The offer as it is by now; nothing when the list no longer shows it, or cannot tell. */
  async function upToDate(offer: Named<Offer>) {
    if (isStale.current) await reload();
    if (isStale.current) toastSoon(NO_NETWORK);
    return isStale.current ? undefined : currentRows().find((row) => numberOf(row) === numberOf(offer));
  }

  /** The offer as the service has it now. The rows stay as they are, unless it has left its page or gone. */
  async function lookUp(offer: Named<Offer>) {
    const place = currentRows().findIndex((row) => numberOf(row) === numberOf(offer));
    const PageIndex = Math.max(0, Math.floor(place / PAGE_SIZE)) + 1;
    const page = await load({ PageIndex, PageSize: PAGE_SIZE, Status: list.query });
    if (!page.ok) return undefined;
    const found = page.data?.PageResult?.find((each) => numberOf(each) === numberOf(offer));
    if (!found) await loadChanges();
    return found;
  }

  /** Drops a press on an offer that has one under way. The others take theirs. */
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

  /** Lasts until the list shows what has been done, or why it could not be: the offer may have changed elsewhere. */
  const carryOut = useThrottledPress(
    (deed: keyof typeof api, offer: Offer) =>
      once(offer, async () => {
        if (!(await mayTrade(merchant))) return;
        const answer = await call(api[deed], { ListShopNumber: [numberOf(offer)] });
        if (answer.ok) ToastUtil.showText(done[deed]);
        await loadChanges();
      }),
    // By the second half of a double tap, the button may already offer the opposite.
    DOUBLE_TAP_MS,
    (_, offer) => numberOf(offer),
  );

  return {
    setup,
    list,
    scroller,
    /** Only another tab begins at the top: an offer that has changed should stay where it was. */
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
