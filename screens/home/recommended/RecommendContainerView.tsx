import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { GoodsItem } from '#/components/goods/row/GoodsItem';
import { useCoinPurchase } from '#/components/goods/useCoinPurchase';
import { useScreenshotViewer } from '#/components/goods/useScreenshotViewer';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { EmptyState } from '#/components/lists/EmptyState';
import { ListCell } from '#/components/lists/ListCell';
import { TabStrip } from '#/components/tabs/TabStrip';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { CommonTransparent, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { BUY_FROZEN_REASON } from '#/core/navigation/gates';
import { useRowFocus } from '#/core/platform/focus/rowFocus';
import { onHomeModuleClick } from '#/core/reports/retentionChecker';
import { CoinRow } from './CoinRow';
import type { RecommendGoodsItem } from './recommendedRow';
import { useRecommendedGoods } from './useRecommendedGoods';

const MORE_WAIT_MS = 1000;
const BAND = ['#FFEBD9', CommonWhite] as const;

interface RecommendContainerViewProps
  extends Pick<
    FlashListProps<RecommendGoodsItem>,
    'onScroll' | 'scrollEventThrottle' | 'contentContainerStyle'
  > {
  /** The part of Home that scrolls above the recommended goods. It shows even if there are none. */
  header?: ReactNode;
}

const isCoinRow = (item: RecommendGoodsItem) => item.Property === GoodsTypeProperty.Coins;

/** Home's one scrolling list: the sections that it is given, then the recommended goods under their tabs. */
export function RecommendContainerView({ header, ...scrolling }: RecommendContainerViewProps) {
  const { tabs, selected, rows, selectTab, viewMoreGoods } = useRecommendedGoods();
  const gotoBuyCoin = useCoinPurchase({ frozenReason: BUY_FROZEN_REASON });
  const showScreenshots = useScreenshotViewer();
  const rowFocus = useRowFocus(String);
  const viewMore = useThrottledPress(viewMoreGoods, MORE_WAIT_MS);
  const isShown = tabs.length > 0;
  const shownRows = (isShown && rows) || [];

  const renderRow = ({ item }: { item: RecommendGoodsItem }) =>
    isCoinRow(item) ? (
      <CoinRow item={item} onBuy={gotoBuyCoin} />
    ) : (
      <GoodsItem
        item={item}
        thumbnailSize="164a90"
        onPressPicture={(images, index) => showScreenshots({ images, index })}
        onActivity={onHomeModuleClick}
      />
    );

  return (
    <FlashList
      CellRendererComponent={ListCell}
      {...rowFocus}
      {...scrolling}
      data={shownRows}
      renderItem={renderRow}
      getItemType={(item) => (isCoinRow(item) ? 'coin' : 'other')}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      maintainVisibleContentPosition={{ disabled: true }}
      ListHeaderComponent={
        <>
          {header}
          {isShown && (
            <LinearGradient colors={BAND} style={styles.band}>
              <TabStrip
                scrollable
                tabs={tabs.map(({ GameName }, key) => ({ key, label: GameName }))}
                value={selected}
                onChange={selectTab}
                textStyle={styles.tab}
                style={styles.strip}
              />
              <CommonSeparator leftMargin={0} />
            </LinearGradient>
          )}
        </>
      }
      ListEmptyComponent={isShown ? <Vacant isLoading={!rows} /> : null}
      ListFooterComponent={
        shownRows.length > 0 ? (
          <View style={styles.more}>
            <Button label="查看更多商品" variant="soft" size="medium" onPress={viewMore} />
          </View>
        ) : null
      }
    />
  );
}

function Vacant({ isLoading }: { isLoading: boolean }) {
  return (
    <View style={styles.vacant}>
      {isLoading ? (
        <ActivityIndicator
          accessible
          role="progressbar"
          aria-label="加载中"
          size="large"
          color={ThemeColor}
        />
      ) : (
        <EmptyState />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    marginTop: space.md,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    overflow: 'hidden',
  },
  strip: { height: 48, paddingHorizontal: space.xs, backgroundColor: CommonTransparent },
  tab: { fontSize: fontSize.label },
  // Tall enough that the page does not jump while another tab loads.
  vacant: { height: 560, paddingTop: 96, backgroundColor: CommonWhite },
  more: { padding: space.lg, backgroundColor: CommonWhite },
});
