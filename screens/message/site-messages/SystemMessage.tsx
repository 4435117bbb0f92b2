import type { FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterChip } from '#/components/controls/FilterChip';
import { useHeaderAction } from '#/components/header/useHeaderAction';
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import type { SiteMessage } from '#/core/api/thirdbind/siteMessages';
import { CommonWhite } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { ScreenProps } from '#/core/navigation/routes';
import { SiteMessageCard } from './SiteMessageCard';
import { SITE_TABS, useSiteMessages } from './useSiteMessages';

export function SystemMessage({ route }: ScreenProps<'SystemMessage'>) {
  const scroller = useRef<FlashListRef<SiteMessage>>(null);
  const toTop = useStableCallback(() => scroller.current?.scrollToOffset({ offset: 0, animated: true }));
  const { tab, setTab, counts, list, remove, markAllRead } = useSiteMessages(
    route.params?.selectIndex,
    toTop,
  );

  useHeaderAction('一键已读', markAllRead);

  const tabs = (
    <View role="tablist" style={styles.tabs}>
      {SITE_TABS.map((each) => (
        <FilterChip
          key={each.label}
          role="tab"
          fills
          label={each.label}
          chosen={each === tab}
          badge={each.badge && counts[each.badge]}
          onPress={() => setTab(each)}
        />
      ))}
    </View>
  );

  return (
    <Page header={tabs}>
      <PagedList
        ref={scroller}
        list={list}
        debounceMs={100}
        onEndReachedThreshold={0.01}
        renderItem={({ item }) => <SiteMessageCard message={item} onDelete={remove} />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    gap: space.sm,
    paddingHorizontal: space.md,
    paddingVertical: 10,
    backgroundColor: CommonWhite,
  },
});
