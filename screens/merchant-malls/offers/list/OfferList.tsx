/*
 * Builds the screen around what the offers hook returns: tabs on top, a paged list below and an
 * add action in the header. Each row is an `OfferItem` with an `OfferBar` inside, into which the
 * two render props put a screen's own controls. Loading and actions stay in the hook.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useHeaderAction } from '#/components/header/useHeaderAction';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Page } from '#/components/layout/Page';
import { CardRow } from '#/components/lists/CardRow';
import { PagedList } from '#/components/lists/PagedList';
import { RecordTabs } from '#/components/tabs/RecordTabs';
import { OfferStatus } from '#/core/api/goods/merchantOffers';
import { space } from '#/core/constants/theme';
import { FooterState } from '#/core/hooks/pager';
import { OfferBar } from './OfferBar';
import { OfferItem } from './OfferItem';
import type { AnyOffer, Named } from './setup';
import type { OffersState } from './useOffers';

interface OfferListProps<Offer extends AnyOffer> {
  offers: OffersState<Offer>;
  /** Stands at the left end of a row's buttons. */
  renderLeading?: (offer: Named<Offer>) => ReactNode;
  /** Stands before the buttons that every list has. */
  renderSettings?: (offer: Named<Offer>) => ReactNode;
}

/** The screen of every list in which a merchant keeps offers. */
export function OfferList<Offer extends AnyOffer>({
  offers,
  renderLeading,
  renderSettings,
}: OfferListProps<Offer>) {
  const { setup, list, scroller, select } = offers;
  useHeaderAction('添加', offers.add);

  // The key -1 asks for all offers and is the tab the hook starts with. `as const` keeps the
  // literal type that `OfferTab` requires.
  const tabs = [
    { key: -1 as const, label: '全部商品' },
    { key: OfferStatus.OnShelf, label: setup.onShelfState },
    { key: OfferStatus.OffShelf, label: '商品下架' },
  ];
  // The setup overrides the footer just while the list is loading. In any other status the pager's
  // own footer stands.
  const footer = setup.startsAtEnd && list.status === 'loading' ? FooterState.End : list.footer;
  // Counts the rows loaded so far, so the last row becomes a middle one when another page arrives.
  // An empty list gives -1, which matches no row.
  const lastIndex = list.rows.length - 1;

  return (
    <Page header={<RecordTabs tabs={tabs} value={list.query} onChange={select} />}>
      <PagedList
        ref={scroller}
        list={{ ...list, footer }}
        contentContainerStyle={[styles.content, setup.isRuled && styles.ruled]}
        renderItem={({ item, index }) => {
          const row = (
            <OfferItem offer={item} setup={setup}>
              <OfferBar
                offer={item}
                offers={offers}
                leading={renderLeading?.(item)}
                settings={renderSettings?.(item)}
              />
            </OfferItem>
          );
          if (!setup.isRuled) return <Card flush>{row}</Card>;
          // The line belongs to the row below it: three rows get two lines, and the first row has
          // none above it.
          return (
            <CardRow isFirst={index === 0} isLast={index === lastIndex}>
              {index > 0 && <CommonSeparator rightMargin={space.md} />}
              {row}
            </CardRow>
          );
        }}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: space.md },
  ruled: { paddingTop: space.md },
});
