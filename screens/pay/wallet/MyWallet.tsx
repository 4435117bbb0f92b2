import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBackButton } from '#/components/header/HeaderBackButton';
import { HeaderMenu } from '#/components/header/HeaderMenu';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { fundInfoApi } from '#/core/api/newpay/fundInfo';
import { CommonF7F8FC, CommonTitleGrayColor } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { space } from '#/core/constants/theme';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { endFlowAt } from '#/core/navigation/navigate';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { call } from '#/core/request/call';
import { FundCards } from './FundCards';
import { WalletFunctions } from './WalletFunctions';

const BACKDROP = ['#FFE2C7', CommonF7F8FC] as const;

export function MyWallet() {
  const { top } = useSafeAreaInsets();
  const { data, reload } = useLoad((options) => call(fundInfoApi.base, undefined, options));
  // A sale that ends, or a refund, changes the balance too.
  useOrderChanges(reload);
  useAppEvent('BalanceWithdrawn', reload);

  const header = (
    <>
      <LinearGradient colors={BACKDROP} style={styles.backdrop} />
      <View style={[CommonStyle.viewRowBetween, styles.header, { marginTop: top }]}>
        <HeaderBackButton onPress={() => endFlowAt('Mine')} />
        <Text role="heading" style={styles.title}>
          我的钱包
        </Text>
        <HeaderMenu />
      </View>
    </>
  );

  return (
    <Page scroll header={header}>
      <FundCards funds={data} />
      <WalletFunctions />
    </Page>
  );
}

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, height: 300 },
  header: { height: topBarHeight, paddingRight: space.xs },
  title: { fontSize: 17, fontWeight: 'bold', color: CommonTitleGrayColor },
});
