import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { fundInfoApi } from '#/core/api/newpay/fundInfo';
import { ThemeColor } from '#/core/constants/colors';
import { radius, space, themeTint } from '#/core/constants/theme';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { useOnFront } from '#/core/navigation/useOnFront';
import { call } from '#/core/request/call';
import { TextLink } from '#/screens/pay/cards/TextLink';
import { money } from './amounts';

/** The balance pays for nothing but diamonds, so the cashier offers to exchange it. */
export function ExchangeStrip({ payOrderId }: { payOrderId: string }) {
  const { data, reload } = useLoad((options) => call(fundInfoApi.base, undefined, options));
  const balance = data?.CanUseMoney ? money(data.CanUseMoney) : 0;
  useAppEvent('PayOrderCharged', (charged) => charged !== payOrderId && reload());
  useOnFront(reload);

  return (
    <View style={[CommonStyle.viewRow, styles.strip]}>
      <Text style={[CommonStyle.text12SubTitleStyle, styles.text]}>
        {`账户余额${data ? balance : '--'}元，可兑换为钻石`}
      </Text>
      <TextLink
        text="立即兑换"
        icon={ChevronRight}
        color={ThemeColor}
        onPress={() => NavigationHelper.pushNextComponent('DiamondExchange', '水晶兑换')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    gap: space.xs,
    marginHorizontal: space.md,
    marginBottom: space.md,
    padding: space.sm,
    paddingRight: space.xs,
    borderRadius: radius.md,
    backgroundColor: themeTint,
  },
  text: { flex: 1 },
});
