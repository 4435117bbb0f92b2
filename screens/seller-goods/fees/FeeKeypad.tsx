import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CommonLightGrayColor, CommonWhite } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { pathOf } from './condition';
import { KEY_GAP, Key, spanning } from './Key';
import type { FeeCalculator } from './useFeeCalculator';

const DIGIT_ROWS = ['123', '456', '789'];
const ROW_HEIGHT = 56;

export function FeeKeypad({ calculator }: { calculator: FeeCalculator }) {
  const { route, goodsType, childType, orderType, addedService } = calculator.condition;
  const choosers = [
    pathOf([goodsType, childType]) || '商品类型',
    pathOf([orderType]) || '订单类型',
    pathOf([addedService]) || '增值服务',
  ];
  const isDone = calculator.fee !== undefined;
  const digit = (value: string, span?: number) => (
    <Key
      key={value}
      label={value}
      span={span}
      disabled={isDone}
      onPress={() => calculator.typeDigit(value)}
    />
  );

  return (
    <View style={styles.keypad}>
      <View style={styles.left}>
        <View style={styles.row}>
          {choosers.map((caption, index) => (
            <Key
              key={index}
              look="chooser"
              label={caption}
              disabled={isDone || route.length === 0}
              onPress={calculator.openSheet}
            >
              <ChevronDown size={12} color={CommonLightGrayColor} />
            </Key>
          ))}
        </View>
        {DIGIT_ROWS.map((digits) => (
          <View key={digits} style={styles.row}>
            {[...digits].map((value) => digit(value))}
          </View>
        ))}
        <View style={styles.row}>
          {digit('0', 2)}
          <Key label="." disabled={isDone} onPress={calculator.typePoint} />
        </View>
      </View>
      <View style={styles.commands}>
        <Key look="command" label="复位" onPress={calculator.reset} />
        <Key look="command" label="删除" disabled={isDone} onPress={calculator.deleteLast} />
        <Key look="command" label="清空" disabled={isDone} onPress={calculator.clearAmount} />
        <Key look="accent" label="计算" span={2} busy={calculator.isAsking} onPress={calculator.calculate}>
          {calculator.isAsking && <ActivityIndicator aria-hidden size="small" color={CommonWhite} />}
        </Key>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  keypad: {
    height: ROW_HEIGHT * 5 + KEY_GAP * 4,
    flexDirection: 'row',
    gap: KEY_GAP,
    marginHorizontal: space.md,
    marginTop: space.md,
  },
  left: { ...spanning(3), gap: KEY_GAP },
  row: { ...spanning(1), flexDirection: 'row', gap: KEY_GAP },
  commands: { ...spanning(1), gap: KEY_GAP },
});
