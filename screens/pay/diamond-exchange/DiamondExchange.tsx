import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/controls/Button';
import { Price } from '#/components/goods/Price';
import { FilledField } from '#/components/inputs/FilledField';
import { BottomBar } from '#/components/layout/BottomBar';
import { Card } from '#/components/layout/Card';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { ThemeColor } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { fontSize, priceFont, primaryGradient, space } from '#/core/constants/theme';
import { PRESETS } from './amount';
import { Crystal } from './Crystal';
import { ItemSectionItem } from './ItemSectionItem';
import { useDiamondExchange } from './useDiamondExchange';

export function DiamondExchange() {
  const { amount, preset, setSelectPosData, setTextData, exchange } = useDiamondExchange();
  const { top } = useSafeAreaInsets();
  // A diamond costs one yuan.
  const payable = Number(amount);

  const band = (
    <LinearGradient
      colors={primaryGradient}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={{ height: top + topBarHeight }}
    />
  );

  const bar = (
    <BottomBar>
      <View style={styles.payable}>
        <Text style={CommonStyle.text14DefaultStyle}>{'应付 '}</Text>
        <Price amount={payable} size={22} />
      </View>
      <Button label="立即兑换" disabled={payable === 0} onPress={exchange} style={styles.exchange} />
    </BottomBar>
  );

  return (
    <Page scroll header={band} footer={bar}>
      <FocusAwareStatusBar barStyle="light-content" />
      <Card title="请选择钻石面额">
        <View role="radiogroup" aria-label="钻石面额" style={styles.grid}>
          {PRESETS.map((each) => (
            <ItemSectionItem
              key={each}
              amount={each}
              isSelected={each === preset}
              onPress={() => setSelectPosData(each)}
            />
          ))}
        </View>
      </Card>
      <Card title="兑换其他数量请输入">
        <FilledField
          label="钻石数量"
          value={amount}
          keyboardType="number-pad"
          onChangeText={setTextData}
          leading={<Crystal size={18} />}
          boxStyle={styles.field}
          style={[priceFont, styles.input]}
        />
      </Card>
      <Text style={[CommonStyle.text12LightStyle, styles.note]}>
        钻石仅限购买商品时抵扣订单金额，<Text style={styles.warning}>不可提现</Text>哦！
      </Text>
    </Page>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -space.xs, marginBottom: -space.xs },
  field: { marginTop: space.xs },
  input: { fontSize: fontSize.heading },
  note: { marginTop: space.md, marginHorizontal: space.xl },
  warning: { color: ThemeColor },
  payable: { flex: 1, flexDirection: 'row', alignItems: 'baseline' },
  exchange: { width: 120 },
});
