import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { LoadState } from '#/components/lists/LoadState';
import { CommonF7F8FC } from '#/core/constants/colors';
import type { ScreenProps } from '#/core/navigation/routes';
import { NewHotSellAndReceiving } from '#/screens/buy/offers/NewHotSellAndReceiving';
import { GoodsFilterBar } from './bars/GoodsFilterBar';
import { GoodsListSearchHeader } from './bars/GoodsListSearchHeader';
import { GoodsTypeTabBar } from './bars/GoodsTypeTabBar';
import { ThirdFillterHeadView } from './bars/ThirdFillterHeadView';
import { isAccountList } from './filters';
import { GoodsCards } from './GoodsCards';
import { Panels } from './panels/Panels';
import { toggleQuickChip } from './quickChips';
import { useBigPictures } from './useBigPictures';
import { type GoodsListState, useGoodsList } from './useGoodsList';

const GLOW = ['#FFE3CB', '#FFF1E6', CommonF7F8FC] as const;

/** The goods of one game, with all their filters. */
export function GoodsListViewNew({ navigation, route: { params = {} } }: ScreenProps<'GoodsListViewNew'>) {
  const state = useGoodsList(params);
  const { gameId, filters, pages } = state;
  const { isLarge, switchIconFlag } = useBigPictures(gameId, isAccountList(filters));

  return (
    <View style={styles.screen}>
      <FocusAwareStatusBar backgroundColor="transparent" barStyle="dark-content" />
      <LinearGradient colors={GLOW} locations={[0, 0.75, 1]} style={styles.glow} />
      <GoodsListSearchHeader
        userInput={pages.keyword ?? ''}
        gameInfo={state.gameInfo}
        hasPictureSwitch={isAccountList(filters)}
        bigIconFlag={isLarge}
        goBack={() => navigation.goBack()}
        onChangeSearchText={pages.setKeyword}
        searchClick={state.searchClick}
        switchIconFlag={switchIconFlag}
      />
      {state.status === 'ready' ? (
        <Listing state={state} isLarge={isLarge} />
      ) : (
        <LoadState status={state.status} onRetry={state.reopen} />
      )}
      <Panels state={state} />
    </View>
  );
}

/**
 * The bars and the goods. Keep this a separate component: inside the screen's `? :`, any change would redraw them all.
 */
function Listing({ state, isLarge }: { state: GoodsListState; isLarge: boolean }) {
  const { gameId, filters, route, pages, panel, typeOptions, openDropdown, apply } = state;
  const [hasOffers, setHasOffers] = useState(false);

  return (
    <>
      <GoodsTypeTabBar
        data={state.goodsTypes}
        selectGoodType={filters.selectGoodType}
        goodsTypeAllModalShow={panel === 'goodsTypes'}
        onSelectGoodType={state.selectedType}
        onPressGoodsTypeAll={() => openDropdown('goodsTypes')}
      />
      <GoodsFilterBar
        filters={filters}
        serverTitle={route.serverTitle}
        panel={panel}
        onPressFilterItem={openDropdown}
      />
      <ThirdFillterHeadView
        filters={filters}
        attributeChips={typeOptions.attributeChips}
        quickChips={typeOptions.quickChips}
        panel={panel}
        onItemGoodsType={openDropdown}
        onQuickItemGoodsType={(chip) => apply((now) => toggleQuickChip(now, chip))}
      />
      <View style={styles.screen}>
        <GoodsCards
          list={pages.list}
          rewinds={pages.rewinds}
          isLarge={isLarge}
          hasOffers={hasOffers}
          header={
            <NewHotSellAndReceiving
              gameId={gameId}
              lastId={route.lastId}
              goodsTypeId={filters.selectGoodType?.Id}
              isSelectedServe={route.isSelectedServe}
              gameServeSelectedRoute={route.gameServeSelectedRoute}
              selectGoodType={filters.selectGoodType}
              chlidGoodsType={filters.chlidGoodsType}
              shopAttributeIdentifyList={filters.shopAttributeIdentifyList}
              isShowCallBack={setHasOffers}
            />
          }
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonF7F8FC },
  glow: { position: 'absolute', top: 0, right: 0, left: 0, height: 200 },
});
