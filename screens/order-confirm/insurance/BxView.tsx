import { LinearGradient } from 'expo-linear-gradient';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { InlineLink } from '#/components/controls/InlineLink';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { Card } from '#/components/layout/Card';
import { Revealed } from '#/components/layout/RevealScroll';
import { SidewaysScroll } from '#/components/lists/SidewaysScroll';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { InsuranceConfig } from '#/core/api/bx/insurance';
import { CommonFF3636, CommonLightGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { offeredAt } from '#/core/insurance/premium';
import { insuranceNoticePage } from '#/core/queries/insurance';
import { PlanCard } from '#/screens/order-confirm/insurance/PlanCard';

/** Up to this many plans share the card's width; more of them scroll. */
const MOST_SIDE_BY_SIDE = 2;

interface BxViewProps {
  title: string;
  visible: boolean;
  dataSource: readonly InsuranceConfig[];
  totalPrice: number;
  selected: InsuranceConfig | undefined;
  /** The buyer has tapped the selected plan again, and so declined insurance. */
  isDeclined?: boolean;
  /** Set if the order was pressed before the buyer chose or declined. Marks the card. */
  finding?: object;
  /** Called with the chosen plan, or with null when the selected plan is tapped again. */
  onCompletion?: (config: InsuranceConfig | null) => void;
  tapTipsIcon?: () => void;
  tapInsuranceNotice?: () => void;
}

/** The insurance plans for the order's amount, of which the buyer picks one or none. */
export function BxView({
  title,
  visible,
  dataSource,
  totalPrice,
  selected,
  isDeclined,
  finding,
  ...on
}: BxViewProps) {
  const [remark, setRemark] = useState<string>();
  const plans = offeredAt(dataSource, totalPrice);
  if (!visible || plans.length === 0) return null;

  const scrolls = plans.length > MOST_SIDE_BY_SIDE;
  const cards = plans.map((config, position) => (
    <PlanCard
      key={position}
      config={config}
      amount={totalPrice}
      isSelected={config === selected}
      onPress={() => on.onCompletion?.(config === selected ? null : config)}
      onRemark={setRemark}
      style={scrolls ? styles.narrow : styles.sharing}
    />
  ));
  const closeRemark = () => setRemark(undefined);

  return (
    <Revealed by={finding}>
      <Card flush style={finding && styles.marked}>
        <LinearGradient colors={['#FFEEDD', CommonWhite]} style={[CommonStyle.viewRow, styles.header]}>
          <ShieldCheck size={18} color={ThemeColor} />
          <Text role="heading" numberOfLines={1} style={[CommonStyle.text15DefaultBoldStyle, styles.title]}>
            {title}
          </Text>
          <IconButton
            label={`${title}说明`}
            icon={CircleQuestionMark}
            size={14}
            box={28}
            color={CommonLightGrayColor}
            onPress={on.tapTipsIcon}
          />
          {finding ? (
            <Text role="alert" style={[styles.state, styles.finding]}>
              请选择
            </Text>
          ) : isDeclined ? (
            <Text style={styles.state}>已选择不投保</Text>
          ) : null}
        </LinearGradient>
        {scrolls ? (
          <SidewaysScroll contentContainerStyle={styles.plans}>{cards}</SidewaysScroll>
        ) : (
          <View style={styles.plans}>{cards}</View>
        )}
        <Text style={[styles.footer, styles.voluntary]}>投保自愿：点选方案即投保，再次点击即不投保。</Text>
        <Text style={styles.footer}>
          投保表示同意
          <InlineLink onPress={() => on.tapInsuranceNotice?.()} style={styles.link}>
            《交易安全险须知》
          </InlineLink>
          为保您权益安全记录操作
        </Text>
        <CommonAlert
          visible={remark !== undefined}
          htmlString={insuranceNoticePage(remark ?? '')}
          userHTMLView
          sure="我知道了"
          sureClick={closeRemark}
          onBack={closeRemark}
        />
      </Card>
    </Revealed>
  );
}

const styles = StyleSheet.create({
  header: { height: 44, paddingHorizontal: space.md },
  title: { flexShrink: 1, marginLeft: space.xs },
  plans: { flexDirection: 'row', gap: 6, paddingHorizontal: space.md },
  // A large payout widens its card: a sum is never cut off.
  narrow: { minWidth: 133 },
  sharing: { flex: 1 },
  marked: { borderWidth: 1, borderColor: CommonFF3636 },
  state: { marginLeft: 'auto', fontSize: fontSize.caption, color: CommonLightGrayColor },
  finding: { color: CommonFF3636 },
  voluntary: { paddingBottom: 0 },
  footer: { padding: space.md, fontSize: 11, lineHeight: 16, color: CommonLightGrayColor },
  link: { color: ThemeColor },
});
