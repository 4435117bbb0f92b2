/*
 * Shows the help articles of one CMS category as an endless list, where a press opens the article
 * in a web page. The paged-list hook calls the loader with a page number and the rows it already
 * holds, and the loader answers with either the failed result or the new rows and whether they are
 * the last. The screen passes the hook's list on to the list component and keeps no state of its
 * own.
 */
import { StyleSheet, View } from 'react-native';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { CommonSeparatorDashed } from '#/components/layout/CommonSeparator';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { LinkRow } from '#/components/layout/LinkRow';
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import { type Article, articlesApi, HELP_CATEGORY } from '#/core/api/cms/articles';
import { CommonFF3636, CommonTransparent, CommonWhite } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import { isShortPage, reachesTotal } from '#/core/hooks/endRules';
import type { PageContext } from '#/core/hooks/pages';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { call } from '#/core/request/call';

async function getHelperCenterData(PageIndex: number, { rows: before, options }: PageContext<Article>) {
  const query = { PageIndex, PageSize: PAGE_SIZE, categoryNum: HELP_CATEGORY };
  const page = await call(articlesApi.countedPage, query, options);
  // A failed result goes back unchanged, so the hook can tell it from a page without rows.
  if (!page.ok) return page;
  const rows = page.data?.PageResult ?? [];
  // The rows held so far don't include this page, so both are added before the comparison: 20 held
  // and 10 new are checked as 30 against the total.
  const ended =
    isShortPage(rows, PAGE_SIZE) || reachesTotal(before.length + rows.length, page.data?.TotalRecord);
  return { rows, ended };
}

export function HelperCenter() {
  useHeaderMenu();
  // Rows are identified by the article's Id, not by their position, which shifts as pages are
  // added.
  const list = usePagedList<Article>({ load: getHelperCenterData, keyOf: ({ Id }) => Id });

  return (
    <Page background={CommonWhite}>
      <FocusAwareStatusBar backgroundColor={CommonTransparent} barStyle="dark-content" />
      <PagedList
        list={list}
        endsEmpty
        ItemSeparatorComponent={RowLine}
        renderItem={({ item }) => (
          <LinkRow
            title={item.Title}
            titleLines={1}
            leading={<View style={styles.dot} />}
            onPress={() => NavigationHelper.pushDetailWeb('帮助详情', item.Id)}
          />
        )}
      />
    </Page>
  );
}

const RowLine = () => <CommonSeparatorDashed rightMargin={12} />;

const styles = StyleSheet.create({
  dot: { width: 5, height: 5, borderRadius: radius.pill, backgroundColor: CommonFF3636 },
});
