import { StyleSheet, Text, View } from 'react-native';
import { Switch } from '#/components/controls/Switch';
import { CardButton } from '#/components/order/card/CardButton';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { MallKind, type MallOffer } from '#/core/api/goods/merchantOffers';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { space } from '#/core/constants/theme';
import { pushTitled } from '#/core/navigation/navigate';
import { OfferList } from './list/OfferList';
import type { Named, OfferListSetup } from './list/setup';
import { useOffers } from './list/useOffers';
import { mallSetup } from './mallSetup';
import { nameMallOffer } from './names';
import { yuanPerUnitOf } from './prices';
import { isInTrusteeship, useTrusteeshipSwitch } from './useTrusteeshipSwitch';

const SETUP: OfferListSetup<MallOffer> = {
  ...mallSetup(MerchantType.Mall, MallKind.HotSale),
  name: nameMallOffer,
  reloadsOn: ['MemberShoppingMall'],
  openAdding: () => pushTitled('AddMemberShppingGoods', '添加商城商品'),
  yuanPerUnit: yuanPerUnitOf,
  showsRemarks: true,
  hasSmallPictures: true,
  startsAtEnd: true,
};

const setUpTrusteeship = (item: Named<MallOffer>) => pushTitled('HostingSetup', '托管设置', { item });

/** A mall merchant's offers. The merchant can let customer service deliver them. */
export function MemberShoppingMall() {
  const offers = useOffers(SETUP);
  const tapSwitch = useTrusteeshipSwitch(offers);
  return (
    <OfferList
      offers={offers}
      renderLeading={(offer) =>
        offer.IsSupportTrusteeship && (
          <View style={[CommonStyle.viewRow, styles.trusteeship]}>
            <Switch
              label="托管"
              size="small"
              value={isInTrusteeship(offer)}
              onValueChange={() => tapSwitch(offer)}
            />
            <Text aria-hidden style={CommonStyle.text12SubTitleStyle}>
              托管
            </Text>
          </View>
        )
      }
      renderSettings={(offer) =>
        offer.IsSupportTrusteeship && (
          <CardButton isFitted label="托管设置" onPress={() => offers.openFor(offer, setUpTrusteeship)} />
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  trusteeship: { gap: space.xs },
});
