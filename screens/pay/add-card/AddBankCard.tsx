import { StyleSheet, Text, View } from 'react-native';
import { Checkbox } from '#/components/controls/Checkbox';
import { PageButton } from '#/components/controls/PageButton';
import { Touchable } from '#/components/controls/Touchable';
import { CommonInputItem } from '#/components/inputs/CommonInputItem';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { goToRuleDetail, RulePage } from '#/core/agreements/goToRuleDetail';
import { space } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { useAddCardHeader, useAddCardPress } from '#/screens/pay/withdraw-cards/addCardFlow';
import { BankField } from './BankField';
import { arrivalText } from './cardForm';
import { KindTiles } from './KindTiles';
import { useAddBankCard } from './useAddBankCard';

const TYPED_ROWS = {
  银行卡: [
    { field: 'account', title: '开户账号', placeholder: '请输入开户银行卡账号', digits: 'number' },
    { field: 'phone', title: '银行预留手机', placeholder: '请输入银行预留手机号码', digits: 'phone' },
  ],
  支付宝: [
    { field: 'account', title: '开户账号', placeholder: '请输入支付宝账号' },
    { field: 'confirmation', title: '确认账号', placeholder: '请重新输入支付宝账号' },
  ],
} as const;

export function AddBankCard({ route }: ScreenProps<'AddBankCard'>) {
  useAddCardHeader();
  const { form, edit, ...card } = useAddBankCard(route.params.token);
  const goToProtocolPage = useAddCardPress(() => goToRuleDetail(RulePage.UserAgreement, '用户授权协议'));
  const isBankCard = form.kind === '银行卡';

  return (
    <Page scroll>
      <KindTiles kinds={card.kinds} selected={form.kind} onSelect={card.chooseKind} />

      <Card flush>
        {isBankCard ? (
          <BankField banks={card.banks} bank={card.bank} onChoose={card.chooseBank} />
        ) : (
          <CommonInputItem title="到账时间" content={arrivalText(card.alipay)} canEdit={false} />
        )}
        <CommonSeparator />
        <CommonInputItem title="开户名" content={card.holder} canEdit={false} />
        {TYPED_ROWS[form.kind].map(({ field, ...texts }) => (
          <View key={field}>
            <CommonSeparator />
            <CommonInputItem
              {...texts}
              content={form[field]}
              onSaveText={(text) => edit({ [field]: text })}
            />
          </View>
        ))}
      </Card>

      <PageButton label="确定添加" disabled={!card.canSubmit} onPress={card.submitData} />

      {isBankCard && (
        <View style={[CommonStyle.rowCenter, styles.agreement]}>
          <Checkbox label="我已阅读并同意" checked={form.agreed} onChange={(agreed) => edit({ agreed })}>
            <Text style={CommonStyle.text12LightStyle}>我已阅读并同意</Text>
          </Checkbox>
          <Touchable label="《用户授权协议》" role="link" onPress={goToProtocolPage}>
            <Text style={CommonStyle.text12ThemeStyle}>《用户授权协议》</Text>
          </Touchable>
        </View>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  agreement: { marginTop: space.lg },
});
