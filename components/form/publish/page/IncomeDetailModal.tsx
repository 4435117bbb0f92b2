import Info from 'lucide-react-native/icons/info';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import {
  Common444444,
  CommonCCCCCC,
  CommonSubTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useTimeout } from '#/core/hooks/useTimeout';
import type { Amount } from '#/core/money/decimal';
import { saveNumber, saveUpNumber } from '#/core/money/format';

const TIP_MS = 5000;
const SERVICE_FEE_TIP = '手续费会实时变动，最终以实际售出时的费率为准。';
const WITHDRAW_FEE_TIP = '根据您选择的到账方式（如银行卡等）计算。';

interface IncomeDetailModalProps {
  visible: boolean;
  /** The income, as the form shows it. */
  income?: string;
  sellPrice: string;
  serviceFee?: number;
  /** Missing while nothing is insured. */
  insuranceFee?: Amount;
  /** Missing when the money stays on the platform. */
  withdrawFee?: number;
  closeClick: () => void;
}

/**
 * Shows how a seller's income follows from the price. Covers only the view that it stands in, so that the agreement and
 * the bottom bar stay in use:
 *
 *     <Page footer={<BottomBar … />}>
 *       <ScrollView … />
 *       <IncomeDetailModal … />
 *     </Page>
 */
export function IncomeDetailModal(props: IncomeDetailModalProps) {
  const { income, serviceFee, insuranceFee, withdrawFee } = props;
  const serviceFeeTip = useTip(SERVICE_FEE_TIP);
  const withdrawFeeTip = useTip(WITHDRAW_FEE_TIP);

  return (
    <BottomSheet
      inPlace
      title="金额明细"
      height={250}
      motion="fade"
      visible={props.visible}
      onClose={props.closeClick}
    >
      <View style={styles.rows}>
        <View style={styles.row}>
          <Text style={[styles.title, styles.total]}>预估收入</Text>
          <Text style={[styles.value, styles.total, styles.totalValue]}>
            {income === undefined ? '--' : `¥ ${income}`}
          </Text>
        </View>
        <Row title="商品售价" value={`¥ ${saveNumber(props.sellPrice, 2)}`} />
        <Row
          title="手续费"
          value={serviceFee === undefined ? '--' : `-¥ ${saveNumber(serviceFee, 2)}`}
          tip={serviceFeeTip}
        />
        {insuranceFee !== undefined && <Row title="保险费" value={`-¥ ${saveNumber(insuranceFee, 2)}`} />}
        {withdrawFee !== undefined && (
          <Row title="提现手续费" value={`-¥ ${saveUpNumber(withdrawFee)}`} tip={withdrawFeeTip} />
        )}
      </View>
    </BottomSheet>
  );
}

/** A tip that disappears by itself, even while the sheet is closed. */
function useTip(text: string) {
  const [isShown, setShown] = useState(false);
  const timeout = useTimeout();
  function show() {
    if (isShown) return;
    setShown(true);
    timeout.start(() => setShown(false), TIP_MS);
  }
  return { text, isShown, show };
}

function Row({ title, value, tip }: { title: string; value: string; tip?: ReturnType<typeof useTip> }) {
  return (
    <View style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      {tip && (
        <IconButton
          label={`${title}说明`}
          icon={Info}
          size={14}
          box={28}
          color={CommonCCCCCC}
          onPress={tip.show}
        />
      )}
      <Text style={styles.value}>{value}</Text>
      {tip?.isShown && (
        <View style={styles.bubble}>
          <Text role="status" style={styles.tip}>
            {tip.text}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: space.lg },
  row: { height: 36, flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: fontSize.body, color: CommonSubTitleGrayColor },
  value: { flex: 1, fontSize: fontSize.body, color: CommonSubTitleGrayColor, textAlign: 'right' },
  total: { fontSize: fontSize.title, fontWeight: '500', color: ThemeColor },
  totalValue: { fontSize: fontSize.heading },
  bubble: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 32,
    paddingVertical: 6,
    paddingHorizontal: space.sm,
    borderRadius: radius.sm,
    backgroundColor: Common444444,
  },
  // On a narrow phone, the tip has two lines. With this line height, they cover only the row above.
  tip: { fontSize: fontSize.caption, lineHeight: 16, color: CommonWhite },
});
