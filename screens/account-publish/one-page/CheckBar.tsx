import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { AgreementLine } from '#/components/form/publish/page/AgreementLine';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { Price } from '#/components/goods/Price';
import { BottomBar } from '#/components/layout/BottomBar';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { accMul } from '#/core/money/arithmetic';
import { saveNumber } from '#/core/money/format';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { findIncomplete } from '#/core/publish/checks';

const THROTTLE_MS = 1000;

/** The foot of the form: the consent, the deposit, and the button that checks the rows once their pictures are there. */
export function CheckBar({ form }: { form: PublishEntry }) {
  const hasDeposit = usePublishDraft(form, ({ draft }) => draft.isOpenDeposit);
  const count = usePublishDraft(form, ({ draft }) => draft.count);
  const deposit = accMul(form.shop.CashModel?.CashMoney ?? 0, Number(count));
  const check = useSubmitLock(async () => {
    dismissKeyboard();
    await form.haveArrived();
    form.passes(findIncomplete({ ...form, draft: form.draft.get(), account: form.account.store.records() }));
  });
  const onPress = useThrottledPress(check, THROTTLE_MS);

  return (
    <BottomBar above={<AgreementLine form={form} />}>
      {hasDeposit && (
        <View style={styles.deposit}>
          <Text style={CommonStyle.text12LightStyle}>应付</Text>
          <Price amount={saveNumber(deposit, 2)} />
        </View>
      )}
      <Button
        label={hasDeposit ? '支付押金' : '确认发布'}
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
