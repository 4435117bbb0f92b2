import BadgeCheck from 'lucide-react-native/icons/badge-check';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { offersApi, type ReceiveOffer } from '#/core/api/goods/offers';
import {
  CommonSubTitleGrayColor,
  CommonTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { fontSize, radius, space } from '#/core/constants/theme';
import { getReciveShopsBuy } from '#/core/goods/receiveTrade';
import { isPartPage } from '#/core/hooks/endRules';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import type { ScreenProps } from '#/core/navigation/routes';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { call } from '#/core/request/call';
import { FastShippingOfferRow } from './FastShippingOfferRow';
import { ShippingScene } from './ShippingScene';
import { routeLine } from './terms';

const PROMISES = ['认证商家', '灵活出货', '现金秒结', '拒收赔付'];

/** The merchants who take the coins that the seller has just chosen to sell. */
export function FastShipping({ route }: ScreenProps<'FastShipping'>) {
  const { gameId, lastId, routerData } = route.params;
  const goodsType = goodsTypeOf(route.params);
  const { top } = useSafeAreaInsets();
  // The typed quantities by the offer's number. Kept here, since the list recycles its rows.
  const [quantities] = useState(() => new Map<string, string>());
  useHeaderMenu();

  const list = usePagedList<ReceiveOffer>({
    key: [lastId, goodsType],
    async load(PageIndex, { options }) {
      const query = { LastId: lastId, GoodsType: goodsType, PageIndex, PageSize: PAGE_SIZE, SplitPage: true };
      const page = await call(offersApi.receiveList, query, options);
      if (!page.ok) return page;
      const rows = page.data?.PageResult ?? [];
      return { rows, ended: isPartPage(rows, PAGE_SIZE) };
    },
  });

  const ship = useSubmitLock((isStillThere, offer: ReceiveOffer, quantity: string) =>
    getReciveShopsBuy(offer, quantity, {
      isStillThere,
      gameId,
      title: '我要卖',
      tradesUnlessSaid: false,
    }),
  );

  return (
    <Page background={CommonWhite}>
      <FocusAwareStatusBar barStyle="dark-content" />
      <ShippingScene height={top + topBarHeight + SCENE_HEIGHT} />
      <View style={styles.panel}>
        <Text role="heading" style={styles.route}>
          {routeLine(routerData)}
        </Text>
        <View style={styles.promises}>
          {PROMISES.map((promise) => (
            <View key={promise} style={[CommonStyle.rowCenter, styles.promise]}>
              <BadgeCheck size={14} color={ThemeColor} />
              <Text style={styles.promiseText}>{promise}</Text>
            </View>
          ))}
        </View>
      </View>
      <PagedList
        list={list}
        emptyTitle="当前无商家在线，请稍后再来哦~"
        endTip="已经到底了呢"
        ItemSeparatorComponent={CommonSeparator}
        renderItem={({ item }) => (
          // A recycled row must not keep the quantity of another offer.
          <FastShippingOfferRow key={item.ShopNumber} item={item} quantities={quantities} onTapBtn={ship} />
        )}
      />
    </Page>
  );
}

const SCENE_HEIGHT = 76;

const styles = StyleSheet.create({
  panel: {
    gap: space.md,
    marginTop: -radius.xl,
    paddingTop: space.lg,
    paddingBottom: space.sm,
    paddingHorizontal: space.md,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: CommonWhite,
  },
  route: {
    fontSize: fontSize.title,
    lineHeight: 22,
    fontWeight: '600',
    textAlign: 'center',
    color: CommonTitleGrayColor,
  },
  promises: { flexDirection: 'row', justifyContent: 'space-evenly' },
  promise: { gap: 3 },
  promiseText: { fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
});
