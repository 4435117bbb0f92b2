import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { AgreementLine } from '#/components/form/publish/page/AgreementLine';
import { useDepositDue } from '#/components/form/publish/page/useDepositDue';
import { Price } from '#/components/goods/Price';
import { BottomBar } from '#/components/layout/BottomBar';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import type { TradeStep } from './useTradeStep';

const AGREEMENT_THROTTLE_MS = 1000;
const SUBMIT_THROTTLE_MS = 1500;

/** The foot of the last step: the consent, the deposit that is due, and the button that publishes. */
export function SubmitBar({ form }: { form: TradeStep }) {
  const deposit = useDepositDue(form);
  const submit = useThrottledPress(form.submit, SUBMIT_THROTTLE_MS);

  return (
    <BottomBar
      above={<AgreementLine form={form} withSafetyRules={false} throttleMs={AGREEMENT_THROTTLE_MS} />}
    >
      {deposit > 0 && (
        <View style={styles.due}>
          <Text style={CommonStyle.text14DefaultStyle}>应付</Text>
          <Price amount={deposit} />
        </View>
      )}
      <Button
        label={deposit > 0 ? '支付押金' : '确认发布'}
        disabled={form.status !== 'ready'}
        busy={form.submit.busy}
        onPress={submit}
        style={styles.button}
      />
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  due: { flex: 1, flexDirection: 'row', alignItems: 'baseline', gap: space.xs },
  button: { flex: 1 },
});
