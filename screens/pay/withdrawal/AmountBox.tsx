import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { ClearableField } from '#/components/inputs/ClearableField';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { priceFont, space } from '#/core/constants/theme';
import { saveNumber } from '#/core/money/format';
import { keepFieldFocus, useBlurOnKeyboardHide } from '#/core/platform/keyboard';
import type { WithdrawalModel } from './useCashWithdrawal';

const figure = (yuan: number | undefined) => (yuan === undefined ? '--' : `${saveNumber(yuan, 2)} 元`);

export function AmountBox({ form }: { form: WithdrawalModel }) {
  const field = useBlurOnKeyboardHide();
  const { limit, freeQuota } = form.terms;

  return (
    <Card title="提现金额">
      <View style={[CommonStyle.viewRow, styles.inputRow]}>
        <Text style={[priceFont, styles.sign]}>¥ </Text>
        <ClearableField
          clears="always"
          clearSize={18}
          ref={field}
          label="提现金额"
          keyboardType="decimal-pad"
          value={form.amount}
          onChangeText={form.type}
          onClear={form.clear}
          onBlur={form.leaveField}
          style={[priceFont, styles.input]}
        />
      </View>
      <CommonSeparator leftMargin={0} />
      <View style={[CommonStyle.viewRowBetween, styles.limitRow]}>
        <Text style={CommonStyle.text13SubTitleStyle}>
          可提现金额：{limit === 0 ? '0.00元' : figure(limit)}
        </Text>
        <Touchable label="全部提现" hitSlop={space.md} onPress={form.takeAll} {...keepFieldFocus}>
          <Text style={CommonStyle.text13ThemeStyle}>全部提现</Text>
        </Touchable>
      </View>
      <Text style={CommonStyle.text12LightStyle}>免费提现额度：{figure(freeQuota)}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  inputRow: { height: 60 },
  sign: { fontSize: 26, color: CommonTitleGrayColor },
  input: { fontSize: 34 },
  limitRow: { marginTop: space.md, marginBottom: 6 },
});
