import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { AgreementLine } from '#/components/form/publish/page/AgreementLine';
import { useDepositDue } from '#/components/form/publish/page/useDepositDue';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { Price } from '#/components/goods/Price';
import { BottomBar } from '#/components/layout/BottomBar';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { saveNumber } from '#/core/money/format';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { findIncomplete } from '#/core/publish/checks';

const THROTTLE_MS = 1000;

/**
 * The foot of the form: the consent, the deposit and the button. The button waits for the pictures, then checks the
 * rows.
 */
export function CheckBar({ form }: { form: PublishEntry }) {
  const deposit = useDepositDue(form);
  const check = useSubmitLock(async () => {
    dismissKeyboard();
    await form.haveArrived();
    form.passes(findIncomplete({ ...form, draft: form.draft.get(), account: form.account.store.records() }));
  });
  const onPress = useThrottledPress(check, THROTTLE_MS);

  return (
    <BottomBar above={<AgreementLine form={form} />}>
      {deposit > 0 && (
        <View style={styles.deposit}>
          <Text style={CommonStyle.text12LightStyle}>应付</Text>
          <Price amount={saveNumber(deposit, 2)} />
        </View>
      )}
      <Button
        label={deposit > 0 ? '支付押金' : '确认发布'}
        disabled={form.status !== 'ready'}
        busy={check.busy}
        onPress={onPress}
        style={styles.button}
      />
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  deposit: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  button: { flex: 1 },
});
