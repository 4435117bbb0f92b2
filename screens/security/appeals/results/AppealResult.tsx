import { StyleSheet } from 'react-native';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Page } from '#/components/layout/Page';
import { CardRow } from '#/components/lists/CardRow';
import { PagedList } from '#/components/lists/PagedList';
import { type ApplyResultRow, appealsApi } from '#/core/api/exception/appeals';
import { space } from '#/core/constants/theme';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import { ResultRow } from './ResultRow';

interface Entry extends ApplyResultRow {
  /** The answer is unfolded. */
  isOpen?: boolean;
}

/** What has become of the user's appeals. */
export function AppealResult() {
  useHeaderMenu();
  const list = usePagedList<Entry>({
    async load(PageIndex, { options }) {
      const page = await call(appealsApi.results, { PageIndex, PageSize: PAGE_SIZE }, options);
      if (!page.ok) return page;
      const { PageResult: rows = [], TotalRecord = 0 } = page.data ?? {};
      return { rows, ended: TotalRecord <= (PageIndex - 1) * PAGE_SIZE + rows.length };
    },
  });

  const lastIndex = list.rows.length - 1;

  const fold = (entry: Entry) =>
    list.setRows((rows) => rows.map((row) => (row === entry ? { ...row, isOpen: !row.isOpen } : row)));

  return (
    <Page>
      <PagedList
        list={list}
        endsEmpty
        extraData={lastIndex}
        renderItem={({ item, index }) => (
          <CardRow isFirst={index === 0} isLast={index === lastIndex}>
            <ResultRow appeal={item} isOpen={item.isOpen === true} onFold={() => fold(item)} />
            {index !== lastIndex && <CommonSeparator leftMargin={space.lg} rightMargin={space.lg} />}
          </CardRow>
        )}
        contentContainerStyle={styles.content}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: space.md },
});
