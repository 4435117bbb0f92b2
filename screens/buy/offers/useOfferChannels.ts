import { useEffect, useState } from 'react';
import { mallConfigApi } from '#/core/api/game/mallConfig';
import { type MallFilter, offersApi } from '#/core/api/goods/offers';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { Channel, getHotMallAndReceiving, type Offer } from './channels';

/** The server and the goods type whose offers a header shows. */
interface Subject {
  lastId: string;
  goodsTypeId: string;
  /** Empty parts are left out. */
  titleParts: readonly (string | undefined)[];
  /** Added to the mall query. */
  mallFilter?: MallFilter;
}

interface OfferChannelsOptions extends Subject {
  /** Whether the header may be shown. While this is false, nothing is loaded. */
  isWanted: boolean;
  /** Any other data whose change should refresh the header. */
  key?: unknown;
  isShowCallBack?: (shown: boolean) => void;
}

interface Shown {
  /** The server and goods type of the tabs. Missing while new tabs load: the former tabs then stay. */
  subject?: Subject;
  tabs: Channel[];
  index: number;
  offers: Record<Channel, readonly Offer[]>;
}

const NO_OFFERS = { [Channel.Mall]: [], [Channel.Receiving]: [] };
/** One name for all requests of the header, so that `useOptionalLoads` repeats only the last. */
const HEADER = 'header';
const HIDDEN: Shown = { tabs: [], index: 0, offers: NO_OFFERS };

const offerQuery = ({ lastId, goodsTypeId }: Subject) => ({
  LastId: lastId,
  GoodsType: goodsTypeId,
  PageIndex: 1,
  PageSize: 80,
  SplitPage: false,
});

const getMallGoods = (subject: Subject, options?: CallOptions) =>
  call(offersApi.mallList, { ...offerQuery(subject), ...subject.mallFilter }, { ...options, quiet: true });

const getReceiveGoods = (subject: Subject, options?: CallOptions) =>
  call(offersApi.receiveList, offerQuery(subject), { ...options, quiet: true });

const isOpenShop = ({ lastId, goodsTypeId }: Subject, options?: CallOptions) =>
  call(mallConfigApi.channels, { lastId, goodsTypeId }, options);

const isSamePlace = (a: Subject | undefined, b: Subject) =>
  a?.lastId === b.lastId && a.goodsTypeId === b.goodsTypeId;

/**
 * The tabs and offers in the header of a goods list. `channel` is the shown tab, or `undefined` if there are no tabs.
 */
export function useOfferChannels({ isWanted, key, isShowCallBack, ...wanted }: OfferChannelsOptions) {
  const [shown, setShown] = useState(HIDDEN);
  const latestConfig = useLatest();
  const latestOffers = { [Channel.Mall]: useLatest(), [Channel.Receiving]: useLatest() };
  const loadExtra = useOptionalLoads();

  const loadOffers = (channel: Channel, subject: Subject, first?: CallOptions) =>
    loadExtra(async (options = first) => {
      const isCurrent = latestOffers[channel].begin();
      const getOffers = channel === Channel.Mall ? getMallGoods : getReceiveGoods;
      const page = await getOffers(subject, options);
      if (!isCurrent()) return true;
      if (page.ok)
        setShown((now) => ({ ...now, offers: { ...now.offers, [channel]: page.data?.PageResult ?? [] } }));
      return page;
    }, HEADER);

  function dropOfferLoads() {
    for (const latest of Object.values(latestOffers)) latest.cancel();
  }

  async function loadHeader(options?: CallOptions) {
    const isCurrent = latestConfig.begin();
    dropOfferLoads();
    if (!isWanted) {
      setShown(HIDDEN);
      isShowCallBack?.(false);
      return true;
    }
    // The shown offers may be the former server's, and must not be bought by mistake.
    const isSame = isSamePlace(shown.subject, wanted);
    setShown(({ subject, tabs, offers }) =>
      isSame ? { subject, tabs, index: 0, offers } : { tabs, index: 0, offers: NO_OFFERS },
    );

    const config = await isOpenShop(wanted, options);
    if (!isCurrent()) return true;
    if (!config.ok) {
      if (!isSame) {
        setShown(HIDDEN);
        isShowCallBack?.(false);
      }
      return config;
    }
    // Drop offers that are still loading: a tab of the former server or goods type may have been tapped meanwhile.
    dropOfferLoads();
    const tabs = getHotMallAndReceiving(config.data);
    setShown(({ offers }) => ({ subject: wanted, tabs, index: 0, offers }));
    isShowCallBack?.(tabs.length > 0);
    if (tabs[0]) await loadOffers(tabs[0], wanted, options);
    return true;
  }
  // Not `useEffectEvent`: inside a memoised header, React keeps the first render's callback.
  const refresh = useStableCallback((_filters: string) => loadExtra(loadHeader, HEADER));

  const filters = JSON.stringify([isWanted, wanted.lastId, wanted.goodsTypeId, wanted.mallFilter, key]);
  useEffect(() => void refresh(filters), [filters, refresh]);

  const { subject, tabs, index, offers } = shown;

  function clickSelectTitle(tapped: number) {
    const channel = tabs[tapped];
    if (!channel || !subject || tapped === index) return undefined;
    setShown((now) => ({ ...now, index: tapped }));
    return loadOffers(channel, subject);
  }

  const channel = tabs[index];
  const title = (subject ?? wanted).titleParts.filter(Boolean).join('/');
  return { tabs, index, channel, title, shopList: offers[channel ?? Channel.Mall], clickSelectTitle };
}
