import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { useOrderConfirmation } from '#/components/goods/useOrderConfirmation';
import { preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { CurrentRole } from '#/core/api/order/codes';
import { CommonCCCCCC, CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { call } from '#/core/request/call';
import { LoginTool } from '#/core/session/LoginTool';
import { handleImageUrl } from '#/core/text/addresses';
import { ChatGoodsStrip } from '#/screens/message/chat/ChatGoodsStrip';
import { findHeld, mayBeHeld } from './heldGoods';
import { loadPicture } from './loadPicture';

type Params = ScreenProps<'ProductInquiryChat'>['route']['params'];

/** The goods that an inquiry is about, and the way to buy them. */
export function InquiryGoodsHeader({ shopNo, groupType, shopPicture, userType }: Params) {
  const { data: goods, reload } = useLoad(
    (options) => call(preSalesChatApi.goods, { ShopNo: shopNo }, options),
    { key: shopNo },
  );
  const held = useLoad((options) => findHeld(shopNo, options), {
    key: shopNo,
    enabled: mayBeHeld(goods),
  });
  function reloadGoods() {
    void held.reload();
    return reload();
  }
  useOrderChanges(reloadGoods);
  const picture = useLoad((options) => loadPicture(options, shopNo, groupType), {
    key: shopNo,
    enabled: !shopPicture,
  });
  const openConfirmation = useOrderConfirmation();

  const openGoods = useSubmitLock(() => NavigationHelper.goGoodsDetail(shopNo));
  const buy = useSubmitLock((isStillThere) => {
    void LoginTool.asyncGetChildToken('order');
    return openConfirmation(isStillThere, { shopNumber: shopNo, dealType: goods?.DealType });
  });

  const isOnSale = goods?.IsEnabled || held.data;
  // `userType` is the partner's role.
  const isSeller = goods?.CurrentRole === CurrentRole.Seller || userType === CurrentRole.Buyer;
  return (
    <View>
      <ChatGoodsStrip
        picture={handleImageUrl(shopPicture || picture.data)}
        dealType={goods?.DealType}
        title={goods?.Title}
        price={goods?.Price}
        onPress={openGoods}
      >
        {isOnSale && !isSeller && <Button label="立即购买" size="small" onPress={buy} />}
      </ChatGoodsStrip>
      {goods && !isOnSale && (held.status === 'ready' || !held.isEnabled) && (
        <View style={styles.stamp}>
          <Text style={styles.stampText}>已下架</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stamp: {
    position: 'absolute',
    right: space.lg,
    bottom: 10,
    paddingHorizontal: space.sm,
    paddingVertical: space.xxs,
    borderWidth: 2,
    borderRadius: radius.sm,
    borderColor: CommonCCCCCC,
    transform: [{ rotate: '-12deg' }],
    pointerEvents: 'none',
  },
  stampText: { fontSize: fontSize.note, fontWeight: 'bold', letterSpacing: 2, color: CommonLightGrayColor },
});
