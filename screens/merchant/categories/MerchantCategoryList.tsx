import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { BottomBar } from '#/components/layout/BottomBar';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Page } from '#/components/layout/Page';
import { CardRow } from '#/components/lists/CardRow';
import { PagedList } from '#/components/lists/PagedList';
import { CommonFF3636, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { isFilled } from '#/core/validation/emptiness';
import { CategoryRow } from '#/screens/merchant/parts/CategoryRow';
import { openAddition } from '#/screens/merchant/parts/merchantScreens';
import { useCategoryList } from './useCategoryList';

/** In which categories a mall merchant may sell. */
export function MerchantCategoryList({ route }: ScreenProps<'MerchantCategoryList'>) {
  useHeaderMenu();
  const { merchantTypes } = route.params;
  const { list, getCancelApply, hasNews } = useCategoryList(merchantTypes);

  return (
    <Page
      footer={
        <BottomBar>
          <Button label="追加经营类目" onPress={() => openAddition(merchantTypes)} style={styles.add} />
          {hasNews && (
            <View style={styles.news}>
              <Text style={styles.newsText}>有新进度啦</Text>
            </View>
          )}
        </BottomBar>
      }
    >
      <PagedList
        list={list}
        safeBottom={false}
        empty={<View />}
        endTip="没有更多了"
        contentContainerStyle={styles.list}
        renderItem={({ item, index }) => {
          const isLast = index === list.rows.length - 1;
          return (
            <CardRow isFirst={index === 0} isLast={isLast}>
              <CategoryRow
                icon={item.icon}
                route={item.route}
                fee={isFilled(item.ServiceCharge) ? `${item.ServiceCharge}元` : undefined}
              >
                <Button label="撤销" variant="neutral" size="small" onPress={() => getCancelApply(item)} />
              </CategoryRow>
              {!isLast && <CommonSeparator rightMargin={space.md} />}
            </CardRow>
          );
        }}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { paddingVertical: space.sm },
  add: { flex: 1 },
  news: {
    position: 'absolute',
    top: 0,
    right: space.xl,
    paddingHorizontal: space.sm,
    paddingVertical: 3,
    borderRadius: radius.pill,
    borderBottomLeftRadius: 0,
    backgroundColor: CommonFF3636,
    pointerEvents: 'none',
  },
  newsText: { fontSize: fontSize.tiny, color: CommonWhite },
});
