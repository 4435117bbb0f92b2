import CircleCheck from 'lucide-react-native/icons/circle-check';
import { Fragment } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { LabelValueRow } from '#/components/layout/LabelValueRow';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonShouChongColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { closeScreen, pushScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';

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
      <Card flush>
        {route.params.datas.map(({ name, value }, index) => (
          <Fragment key={name}>
            {index > 0 && <CommonSeparator />}
            <LabelValueRow label={name} value={value} style={styles.row} />
          </Fragment>
        ))}
      </Card>
      <View style={styles.buttons}>
        <Button label="查询提现记录" onPress={() => pushScreen('BalanceRecord')} />
        <Button label="继续提现" variant="text" onPress={() => closeScreen(route.key)} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: space.md, paddingTop: space.xl, paddingBottom: space.md },
  row: { paddingHorizontal: space.md, paddingVertical: 14 },
  buttons: { gap: space.sm, marginTop: space.xxl, marginHorizontal: space.md },
});
