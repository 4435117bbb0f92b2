import { StyleSheet, Text } from 'react-native';
import { PageButton } from '#/components/controls/PageButton';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { LongTextField } from '#/screens/merchant/parts/LongTextField';
import type { useMerchantExit } from './useMerchantExit';

export function InputView({ exit }: { exit: ReturnType<typeof useMerchantExit> }) {
  const { draft, setDraft, exitApply, hasOpenOrders, closeNotice } = exit;
  useHoldsDraft(() => draft.reason !== '' || draft.suggestion !== '');
  return (
    <>
      <Card style={styles.form}>
        <Text style={CommonStyle.text15DefaultBoldStyle}>退出理由</Text>
        <LongTextField
          label="退出理由"
          value={draft.reason}
          maxLength={200}
          placeholder="请详细说明退出商家理由"
          onChangeText={(reason) => setDraft({ reason })}
        />
        <Text style={[CommonStyle.text15DefaultBoldStyle, styles.second]}>您的建议</Text>
        <LongTextField
          label="您的建议"
          value={draft.suggestion}
          maxLength={200}
          placeholder="请提出您的建议或意见，以便我们改进！"
          onChangeText={(suggestion) => setDraft({ suggestion })}
        />
      </Card>
      <PageButton label="下一步" busy={exitApply.busy} onPress={exitApply} />
      <CommonAlert
        visible={hasOpenOrders}
        title="无法退出商家! "
        message="您还有未完成的商家订单，请将订单处理完毕后再试！"
        sure="我知道了"
        sureClick={closeNotice}
        onBack={closeNotice}
      />
    </>
  );
}

const styles = StyleSheet.create({
  form: { gap: space.sm, padding: space.lg },
  second: { marginTop: space.md },
});
