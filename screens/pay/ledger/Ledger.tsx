import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Page } from '#/components/layout/Page';
import { CardRow } from '#/components/lists/CardRow';
import { PagedList } from '#/components/lists/PagedList';
import { RecordTabs } from '#/components/tabs/RecordTabs';
import { LedgerFilter } from '#/core/api/ledgerFilter';
import { space } from '#/core/constants/theme';
import { type LedgerLine, type LedgerSource, useLedger } from './useLedger';

interface LedgerProps<Row> extends LedgerSource<Row> {
  /** The labels of the tabs for income and expenses. Without them there are no tabs. */
  tabs?: { income: string; expense: string };
  renderRow(line: LedgerLine<Row>, toggleRemark: () => void): ReactNode;
}

/** A paged list of changes, drawn as one long card. */
export function Ledger<Row>({ tabs, renderRow, ...source }: LedgerProps<Row>) {
  const { list, listRef, lastIndex, toggleRemark } = useLedger(source);

  const header = tabs && (
    <RecordTabs
      tabs={[
        { key: LedgerFilter.All, label: '所有记录' },
        { key: LedgerFilter.In, label: tabs.income },
        { key: LedgerFilter.Out, label: tabs.expense },
      ]}
      value={list.query}
      onChange={list.refresh}
    />
  );

  return (
    <Page header={header}>
      <PagedList
        ref={listRef}
        list={list}
        extraData={lastIndex}
        contentContainerStyle={styles.list}
        renderItem={({ item, index }) => (
          <CardRow isFirst={index === 0} isLast={index === lastIndex}>
            {renderRow(item, () => toggleRemark(item))}
            {index !== lastIndex && !item.isShowMsg && <CommonSeparator />}
          </CardRow>
        )}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { paddingVertical: space.sm },
});
