import CircleCheck from 'lucide-react-native/icons/circle-check';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonShouChongColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { closeScreen, pushScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { RowTextView } from '#/screens/pay/records/RowTextView';

export function CashWithdrawalResult({ route }: ScreenProps<'CashWithdrawalResult'>) {
  useHeaderMenu();

  return (
    <Page scroll>
      <View style={styles.head}>
        <CircleCheck size={56} color={CommonShouChongColor} strokeWidth={1.5} />
        <Text role="heading" style={CommonStyle.text18BStyle}>
          您的提现申请已提交！
        </Text>
      </View>
      <RuledCard>
        {route.params.datas.map(({ name, value }) => (
          <RowTextView key={name} title={name} value={value} />
        ))}
      </RuledCard>
      <View style={styles.buttons}>
        <Button label="查询提现记录" onPress={() => pushScreen('BalanceRecord')} />
        <Button label="继续提现" variant="text" onPress={() => closeScreen(route.key)} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: space.md, paddingTop: space.xl, paddingBottom: space.md },
  buttons: { gap: space.sm, marginTop: space.xxl, marginHorizontal: space.md },
});
