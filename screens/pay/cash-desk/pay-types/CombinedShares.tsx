import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonBoderGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, priceFont, space } from '#/core/constants/theme';
import { money, type PayInfo } from '#/screens/pay/cash-desk/amounts';
import { ChoiceRow } from './ChoiceRow';
import { ownFundsLook, PayIcon } from './payTypeLooks';

/** How a combined payment is split. */
export function CombinedShares({ info, otherPart }: { info: PayInfo; otherPart: string }) {
  const look = ownFundsLook(info);
  const ownShare = info.LeftMoney === 0 ? undefined : money(info.LeftMoney);

  return (
    <>
      <ChoiceRow
        icon={<PayIcon look={look} />}
        name={look.name}
        tail={ownShare && <Share amount={ownShare} />}
      >
        {ownShare && (
          <Text
            style={CommonStyle.text12LightStyle}
          >{`${info.IsCharge ? '账户余额' : '钻石余额'}${ownShare}元`}</Text>
        )}
      </ChoiceRow>
      <View style={[CommonStyle.viewRow, styles.divider]}>
        <Dots />
        <CirclePlus size={20} color={ThemeColor} strokeWidth={1.6} />
        <Dots />
      </View>
      <View style={[CommonStyle.viewRowBetween, styles.other]}>
        <Text style={CommonStyle.text15DefaultBoldStyle}>其他支付</Text>
        <Share amount={otherPart} />
      </View>
    </>
  );
}

const Share = ({ amount }: { amount: string }) => <Text style={styles.share}>{`¥ ${amount}`}</Text>;

const Dots = () => (
  <View style={styles.dots}>
    <Svg width="100%" height={2}>
      <Line x1={0} y1={1} x2="100%" y2={1} stroke={CommonBoderGrayColor} strokeDasharray="2 4" />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  divider: { gap: space.sm, paddingHorizontal: space.md },
  dots: { flex: 1 },
  other: { paddingHorizontal: space.md, paddingVertical: 14 },
  share: { ...priceFont, fontSize: fontSize.heading, color: ThemeColor },
});
