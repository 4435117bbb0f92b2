import { StyleSheet, Text, View } from 'react-native';
import { Card } from '#/components/layout/Card';
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { RedeemedCdkRow } from '#/core/api/gift/cdKeys';
import { space } from '#/core/constants/theme';
import { countedPage } from '#/core/hooks/endRules';
import type { PageContext } from '#/core/hooks/pages';
import { useRecordList } from '#/core/hooks/useRecordList';
import { loadRedeemed } from './loadRedeemed';

async function getWinningRecordData(PageIndex: number, { rows, options }: PageContext<RedeemedCdkRow>) {
  const page = await loadRedeemed(PageIndex, options);
  return page.ok ? countedPage(page.data, rows) : page;
}

export function CdkExchangeList() {
  const { list, scroller } = useRecordList({ load: getWinningRecordData });

  return (
    <Page>
      <PagedList ref={scroller} list={list} renderItem={({ item }) => <ExchangeListItem row={item} />} />
    </Page>
  );
}

function ExchangeListItem({ row }: { row: RedeemedCdkRow }) {
  return (
    <Card>
      <Text style={CommonStyle.text15DefaultBoldStyle}>{row.CDKeyName}</Text>
      <View style={[CommonStyle.viewRow, styles.foot]}>
        <Text style={[CommonStyle.text12SubTitleStyle, styles.code]}>CDK：{row.CDKeyCode}</Text>
        <Text style={CommonStyle.text12LightStyle}>{row.GetDate}</Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  foot: { gap: space.sm, marginTop: space.sm },
  code: { flex: 1 },
});
