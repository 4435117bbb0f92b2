import { StyleSheet, Text, View } from 'react-native';
import { Card } from '#/components/layout/Card';
import type { GoodsDealType } from '#/core/api/goods/codes';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { TradeSteps } from '#/screens/goods-detail/parts/TradeSteps';
import { DISCLAIMERS, FRAUD_SIGNS, tradeStepsOf } from './tradeTexts';

/** Explains a trade of this deal type: its steps, the platform's disclaimers and the signs of fraud. */
export function TransactionDesView({ dealType }: { dealType: GoodsDealType }) {
  return (
    <View>
      <Card title="交易流程">
        <TradeSteps steps={tradeStepsOf(dealType)} />
      </Card>
      <Notices title="免责声明" lines={DISCLAIMERS} />
      <Notices title="防骗提示" lines={FRAUD_SIGNS} />
    </View>
  );
}

function Notices({ title, lines }: { title: string; lines: string[] }) {
  return (
    <Card title={title}>
      {lines.map((line, index) => (
        <Text key={line} style={styles.line}>{`${index + 1}.${line}`}</Text>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: space.xs, fontSize: fontSize.caption, lineHeight: 18, color: CommonSubTitleGrayColor },
});
