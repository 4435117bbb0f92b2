import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Card } from '#/components/layout/Card';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { pathOf } from './condition';
import { FeeKeypad } from './FeeKeypad';
import { FeeCalcuGameRoute } from './picker/FeeCalcuGameRoute';
import { ResultPanel } from './ResultPanel';
import { useFeeCalculator } from './useFeeCalculator';

const NOTES =
  '手续费计算器查询结果仅为当前查询时间手续费收费标准，最终收费以订单成交时间收费标准为准。部分特殊查询条件无法在手续费计算器查询，请谅解！';

/** Works out the platform's fee on an order, for anyone who asks. */
export function FeeCalculation() {
  const calculator = useFeeCalculator();
  const route = pathOf(calculator.condition.route);
  const routeText = route || '请选择游戏区服';

  return (
    <Page scroll>
      <FocusAwareStatusBar barStyle="dark-content" />
      <ResultPanel amount={calculator.amount} fee={calculator.fee} />
      <Card flush>
        <Touchable
          label={routeText}
          disabled={calculator.fee !== undefined}
          feedback="highlight"
          onPress={calculator.openSheet}
          style={[CommonStyle.viewRowBetween, styles.route]}
        >
          <Text
            numberOfLines={2}
            style={[route ? CommonStyle.text14DefaultStyle : CommonStyle.text14LightStyle, styles.routeText]}
          >
            {routeText}
          </Text>
          <ChevronDown size={16} color={CommonLightGrayColor} />
        </Touchable>
      </Card>
      <FeeKeypad calculator={calculator} />
      <Card title="手续费查询须知：">
        <Text style={CommonStyle.text12LightStyle}>{NOTES}</Text>
      </Card>
      <FeeCalcuGameRoute {...calculator.sheet} />
    </Page>
  );
}

const styles = StyleSheet.create({
  route: { minHeight: 48, gap: space.sm, paddingHorizontal: space.md, paddingVertical: space.sm },
  routeText: { flex: 1 },
});
