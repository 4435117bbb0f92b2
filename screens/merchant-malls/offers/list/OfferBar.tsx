/*
 * Draws the buttons at the foot of an offer's row and passes presses on to the actions of the
 * list's hook. Shelving and deleting go through `carryOut`, while editing goes through `openFor`,
 * which hands the form a current copy of the offer.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CardButton } from '#/components/order/card/CardButton';
import { OfferStatus } from '#/core/api/goods/merchantOffers';
import { CommonFF3636 } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { onFirstTap } from '#/core/platform/gestures/doubleTap';
import type { AnyOffer, Named } from './setup';
import type { OffersState } from './useOffers';

interface OfferBarProps<Offer extends AnyOffer> {
  offer: Named<Offer>;
  offers: OffersState<Offer>;
  leading?: ReactNode;
  settings?: ReactNode;
}

/** The buttons for an offer. If the platform objects to the offer, it can only be deleted. */
export function OfferBar<Offer extends AnyOffer>({
  offer,
  offers: { setup, openFor, carryOut },
  leading,
  settings,
}: OfferBarProps<Offer>) {
  // Built before the branch because both layouts end with this button.
  const remove = (
    <CardButton isFitted label="删除" onPress={onFirstTap(() => carryOut('deleteGoods', offer))} />
  );
  // An empty remark counts as none. If the setup has `showsRemarks` off, a remark is ignored and
  // the offer keeps its usual buttons.
  if (setup.showsRemarks && offer.FailRemark)
    return (
      <View style={styles.bar}>
        <Text style={styles.remark}>{offer.FailRemark}</Text>
        {remove}
      </View>
    );

  // The two status checks are not an either-or. An offer with another status, such as 3 in the
  // tests, gets neither 下架 nor the pair 编辑 and 上架, but can still be deleted.
  return (
    <View style={styles.bar}>
      {leading}
      <View style={styles.buttons}>
        {settings}
        {offer.Status === OfferStatus.OnShelf && (
          <CardButton isFitted label="下架" onPress={() => carryOut('offShelf', offer)} />
        )}
        {offer.Status === OfferStatus.OffShelf && (
          <>
            <CardButton
              isFitted
              label="编辑"
              tone="theme"
              onPress={() => openFor(offer, setup.openEditing)}
            />
            <CardButton isFitted label="上架" tone="theme" onPress={() => carryOut('onShelf', offer)} />
          </>
        )}
        {remove}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // On narrow phones the buttons wrap below `leading`.
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.sm },
  buttons: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: space.sm },
  remark: { flex: 1, fontSize: fontSize.caption, lineHeight: 18, color: CommonFF3636 },
});
