import { StyleSheet, Text, View } from 'react-native';
import { PageButton } from '#/components/controls/PageButton';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { passRealNameGate } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { pushScreen } from '#/core/navigation/navigate';
import { keepFieldFocus } from '#/core/platform/keyboard';
import { VerifyDialog } from '#/screens/pay/verification/VerifyDialog';
import { AmountBox } from './AmountBox';
import { NoBindBankCardContentView } from './NoBindBankCardContentView';
import { ReceivingCard } from './ReceivingCard';
import { useCashWithdrawal } from './useCashWithdrawal';

export function CashWithdrawal() {
  useHeaderMenu();
  const form = useCashWithdrawal();
  const { terms, verification } = form;

  const addBank = useSubmitLock(async (isStillThere) => {
    if (await passRealNameGate({ isStillThere })) NavigationHelper.pushNextComponent('BankCardManage', '');
  });

  function seeRecords() {
    form.dismissDoubt();
    pushScreen('BalanceRecord');
  }

  if (terms.cards?.length === 0) return <NoBindBankCardContentView show addBank={addBank} />;

  return (
    <Page scroll>
      <ReceivingCard
        cards={terms.cards}
        card={form.card}
        isLoading={terms.isLoading}
        isFixed={form.isBusy}
        onChoose={terms.chooseCard}
        onRetry={terms.reload}
      />
      <AmountBox form={form} />

      {/* Keep the focus in the amount field. The press must check the amount as typed, before a blur corrects it. */}
      <View {...keepFieldFocus}>
        <PageButton label="确定提现" disabled={form.amount === ''} busy={form.isBusy} onPress={form.submit} />
      </View>
      <Text style={[CommonStyle.text12LightStyle, styles.fee]}>{form.feeLine}</Text>

      <VerifyDialog
        visible={verification.payment !== undefined}
        title="提现金额"
        amount={verification.payment?.money}
        note={verification.payment?.feeLine}
        isPassword={verification.way !== VerifyWay.Phone}
        value={verification.text}
        onChangeText={verification.setText}
        sender={verification.sender}
        onCancel={verification.cancel}
        onConfirm={form.confirm}
      />
      <CommonAlert
        visible={form.isInDoubt}
        title="提现结果未知"
        message="网络中断，您的提现申请可能已提交。请先查询提现记录，以免重复提现。"
        cancel="知道了"
        sure="查询提现记录"
        cancelClick={form.dismissDoubt}
        sureClick={seeRecords}
        onBack={form.dismissDoubt}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  fee: { margin: space.md, textAlign: 'center' },
});
