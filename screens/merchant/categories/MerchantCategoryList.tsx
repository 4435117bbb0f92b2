import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { InQuestion } from '#/components/dialogs/InQuestion';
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
import { type ApprovedCategory, useCategoryList } from './useCategoryList';

const FEE_IS_LOST = '撤销后，技术服务费不予退还，再次申请此类目需要重新支付技术服务费！';

/** In which categories a mall merchant may sell. */
export function MerchantCategoryList({ route }: ScreenProps<'MerchantCategoryList'>) {
  useHeaderMenu();
  const { merchantTypes } = route.params;
  const { list, getCancelApply, hasNews } = useCategoryList(merchantTypes);
  const [asked, setAsked] = useState<ApprovedCategory>();
  const close = () => setAsked(undefined);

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
                <Button label="撤销" variant="neutral" size="small" onPress={() => setAsked(item)} />
              </CategoryRow>
              {!isLast && <CommonSeparator rightMargin={space.md} />}
            </CardRow>
          );
        }}
      />
      <CommonAlert
        visible={asked !== undefined}
        title="您确定要撤销此经营类目吗？"
        message={isFilled(asked?.ServiceCharge) ? FEE_IS_LOST : undefined}
        custom={asked && <InQuestion title={asked.name} />}
        cancel="取消"
        sure="确定"
        cancelClick={close}
        sureClick={() => {
          close();
          if (asked) getCancelApply(asked);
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
