import { StyleSheet, View } from 'react-native';
import { FilterChip } from '#/components/controls/FilterChip';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { CommonSeparatorDashed } from '#/components/layout/CommonSeparator';
import { LinkRow } from '#/components/layout/LinkRow';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { PagedList } from '#/components/lists/PagedList';
import { SidewaysScroll } from '#/components/lists/SidewaysScroll';
import { ALL_NOTICES_CATEGORY } from '#/core/api/cms/articles';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { useNotices } from './useNotices';

export function NoticeList() {
  useHeaderMenu();
  const { categories, chips, chosen, choose, list } = useNotices();

  if (categories.status !== 'ready') {
    return (
      <Page background={CommonWhite}>
        <LoadState status={categories.status} onRetry={categories.reload} />
      </Page>
    );
  }

  const header = (
    <View role="tablist">
      <SidewaysScroll contentContainerStyle={styles.chips}>
        {chips.map(({ title, categoryNum }) => (
          <FilterChip
            key={categoryNum}
            role="tab"
            label={title}
            chosen={categoryNum === chosen}
            onPress={() => choose(categoryNum)}
            style={styles.chip}
            textStyle={styles.chipText}
          />
        ))}
      </SidewaysScroll>
    </View>
  );

  return (
    <Page background={CommonWhite} header={header}>
      <PagedList
        // Another category starts at its top.
        key={chosen}
        list={list}
        // If empty, only the list of all notices has ended: the others load in pages, and can still grow.
        endsEmpty={chosen === ALL_NOTICES_CATEGORY}
        ItemSeparatorComponent={RowLine}
        renderItem={({ item }) => (
          <LinkRow
            title={item.Title}
            titleLines={1}
            note={item.CreateTime ?? ''}
            onPress={() => NavigationHelper.pushDetailWeb('公告详情', item.Id)}
            style={styles.row}
          />
        )}
      />
    </Page>
  );
}

const RowLine = () => <CommonSeparatorDashed leftMargin={space.lg} rightMargin={space.lg} />;

const styles = StyleSheet.create({
  chips: { gap: space.sm, paddingHorizontal: space.lg, paddingVertical: 10 },
  chip: { height: 28 },
  chipText: { color: CommonTitleGrayColor },
  row: { height: 70, paddingHorizontal: space.lg },
});
