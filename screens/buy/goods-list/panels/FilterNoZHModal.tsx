import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { GoodsDealType, GoodsSecurityCode } from '#/core/api/goods/codes';
import { space } from '#/core/constants/theme';
import type { Filters } from '#/screens/buy/goods-list/filters';
import { ChipGrid } from '#/screens/buy/panels/ChipGrid';
import { FilterPanel, type PanelControls } from '#/screens/buy/panels/FilterPanel';
import { PanelButtons } from '#/screens/buy/panels/PanelButtons';

const WITHOUT_DEAL_TYPE: (string | undefined)[] = [
  GoodsTypeProperty.Account,
  GoodsTypeProperty.AccountVariant,
  GoodsTypeProperty.MobileTopUp,
  GoodsTypeProperty.Renewal,
  GoodsTypeProperty.FirstCharge,
  GoodsTypeProperty.Coupons,
  GoodsTypeProperty.AppleIdTopUp,
  GoodsTypeProperty.AddedService,
];

const DEAL_TYPES = [
  { code: GoodsDealType.SellerDelivery, name: '卖家发货' },
  { code: GoodsDealType.ServiceDelivery, name: '客服代发' },
];

const GUARANTEES = [
  { code: GoodsSecurityCode.PermanentCoverIncluded, name: '赠永久包赔' },
  { code: GoodsSecurityCode.Deposit, name: '无货立赔' },
];

type Terms = Pick<Filters, 'dealType' | 'securityList'>;

interface FilterNoZHModalProps extends PanelControls {
  filters: Filters;
  filterConfirm: (terms: Terms) => void;
}

/** Keeps an unconfirmed choice while the panel is closed, until the applied value changes. */
function useWorking<Value>(applied: Value) {
  const [working, setWorking] = useState({ from: applied, value: applied });
  if (working.from !== applied) setWorking({ from: applied, value: applied });
  return [working.value, (value: Value) => setWorking({ from: applied, value })] as const;
}

/** Deal type and guarantee, for goods other than accounts. */
export function FilterNoZHModal({ filters, filterConfirm, ...controls }: FilterNoZHModalProps) {
  const [dealType, setDealType] = useWorking(filters.dealType);
  const [securityList, setSecurityList] = useWorking(filters.securityList);

  const tapGuarantee = (code: GoodsSecurityCode) =>
    setSecurityList(securityList.includes(code) ? securityList.filter((other) => other !== code) : [code]);

  function reset() {
    setDealType('');
    setSecurityList([]);
  }

  return (
    <FilterPanel {...controls} label="筛选" under="filterBar">
      <ScrollView style={styles.content}>
        {!WITHOUT_DEAL_TYPE.includes(filters.selectGoodType?.Property) && (
          <>
            <Title text="交易类型" />
            <ChipGrid
              items={DEAL_TYPES}
              labelOf={({ name }) => name}
              isChosen={({ code }) => code === dealType}
              onPress={({ code }) => setDealType(code === dealType ? '' : code)}
            />
          </>
        )}
        <Title text="服务保障" />
        <ChipGrid
          items={GUARANTEES}
          labelOf={({ name }) => name}
          isChosen={({ code }) => securityList.includes(code)}
          onPress={({ code }) => tapGuarantee(code)}
        />
      </ScrollView>
      <CommonSeparator leftMargin={0} />
      <PanelButtons onReset={reset} onConfirm={() => filterConfirm({ dealType, securityList })} />
    </FilterPanel>
  );
}

function Title({ text }: { text: string }) {
  return (
    <Text role="heading" style={[CommonStyle.text14BoldDefaultStyle, styles.title]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  content: { height: 327 },
  title: { marginTop: space.lg, marginHorizontal: space.md },
});
