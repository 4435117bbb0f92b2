import { useEffect, useState } from 'react';
import { mallConfigApi } from '#/core/api/game/mallConfig';
import { type MallFilter, offersApi } from '#/core/api/goods/offers';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useExtras } from '#/core/navigation/useExtras';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { Channel, getHotMallAndReceiving, type Offer } from './channels';

/** What a header offers coins of. */
interface Subject {
  lastId: string;
  goodsTypeId: string;
  /** Empty parts are left out. */
  titleParts: readonly (string | undefined)[];
  /** Added to the mall query. */
  mallFilter?: MallFilter;
}

interface OfferChannelsOptions extends Subject {
  /** The header's visibility rule. Nothing is asked while it is false. */
  isWanted: boolean;
  /** Whatever else should refresh the header when it changes, as plain data. */
  key?: unknown;
  isShowCallBack?: (shown: boolean) => void;
}

interface Shown {
  /** Missing until the services have told its tabs. Those of the subject before hold their place. */
  subject?: Subject;
  tabs: Channel[];
  index: number;
  offers: Record<Channel, readonly Offer[]>;
}

const NO_OFFERS = { [Channel.Mall]: [], [Channel.Receiving]: [] };
/** Names what the header loads, of which only the last counts. */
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

/** The tabs and offers of a goods list's header. `channel` is the shown tab, and missing while there is none. */
export function useOfferChannels({ isWanted, key, isShowCallBack, ...wanted }: OfferChannelsOptions) {
  const [shown, setShown] = useState(HIDDEN);
  const latestConfig = useLatest();
  const latestOffers = { [Channel.Mall]: useLatest(), [Channel.Receiving]: useLatest() };
  const loadExtra = useExtras();

  const loadOffers = (channel: Channel, subject: Subject) =>
    loadExtra(async (options) => {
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
    // What is there can belong to the server before, and must not be bought in its place.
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
    // A tab of the earlier subject may have been tapped meanwhile.
    dropOfferLoads();
    const tabs = getHotMallAndReceiving(config.data);
    setShown(({ offers }) => ({ subject: wanted, tabs, index: 0, offers }));
    isShowCallBack?.(tabs.length > 0);
    if (tabs[0]) await loadOffers(tabs[0], wanted);
    return true;
  }
  // Not an effect event: inside a memoised header React keeps one at its first render.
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
