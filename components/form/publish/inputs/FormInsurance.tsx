/*
 * Lists the insurances offered at the entered price and lets the seller tick at most one. Each
 * render builds the rows anew from the list and the price, so the premiums follow the price. The
 * parent hears of the choice in two ways: a press reports at once, and an effect reports when the
 * premium of the insurance it has stored changes. Without any row nothing is drawn, but the effect
 * still runs and reports that none is chosen.
 */
import { LinearGradient } from 'expo-linear-gradient';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useEffect, useEffectEvent } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CheckMark } from '#/components/controls/CheckMark';
import { InlineLink } from '#/components/controls/InlineLink';
import { Touchable } from '#/components/controls/Touchable';
import { RowLabel } from '#/components/form/rows/rowParts';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { HtmlView } from '#/components/html/HtmlView';
import type { InsuranceConfig } from '#/core/api/bx/insurance';
import {
  CommonFF3636,
  CommonLightGrayColor,
  CommonLineColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, priceFont, radius, space, themeTint } from '#/core/constants/theme';
import { useDraft } from '#/core/hooks/useDraft';
import { offeredAt } from '#/core/insurance/premium';
import { type InsuranceRow, toInsuranceRow } from './insuranceRows';

interface FormInsuranceProps {
  insuranceList: readonly InsuranceConfig[];
  totalPrice: number | string;
  /**
   * Missing, null and "" all mean that none is chosen.
   */
  selectedInsuranceId?: string | null;
  extraStyle?: StyleProp<ViewStyle>;
  /**
   * Gets the chosen insurance and its premium, or only null if none is chosen. Called again when a new price changes
   * the premium.
   */
  onCompletion?: (configurationId: string | null, premium?: string) => void;
  tapTipsIcon?: () => void;
  tapInsuranceNotice?: () => void;
}

/** The insurance that a seller may add to the goods, priced for what has been entered. */
export function FormInsurance(props: FormInsuranceProps) {
  const { selectedInsuranceId, onCompletion } = props;
  // Empty or unfinished input counts as 0: "12.5" gives 12.5, while "" gives 0 and "." gives NaN,
  // which becomes 0.
  const price = Number(props.totalPrice) || 0;
  const rows = offeredAt(props.insuranceList, price).map((config) => toInsuranceRow(config, price));
  // A local copy, so that the tick shows at once and does not wait for the parent to pass the id
  // back.
  const [selectedId, setSelectedId] = useDraft(selectedInsuranceId ?? '');

  const report = (row: InsuranceRow | undefined) =>
    row ? onCompletion?.(row.id, row.premium) : onCompletion?.(null);

  // Report only a changed outcome: a parent that stores each report would otherwise redraw forever.
  const given = rows.find(({ id }) => id === selectedInsuranceId);
  // With id "a" and premium "3.00" this is "a 3.00", and a new price that makes it "a 4.00" causes
  // a report. If "a" is no longer offered it becomes "a undefined", and null is reported. Without
  // rows and without a choice it is " undefined", which is not empty, so null is reported too.
  // With rows but no choice it is "", and the effect stays silent.
  const outcome =
    rows.length === 0 || selectedInsuranceId ? `${selectedInsuranceId ?? ''} ${given?.premium}` : '';
  // Reads the latest row and callback without making them dependencies. Otherwise a parent that
  // passes a new function on each render would start the effect each time.
  const reportGiven = useEffectEvent(() => report(given));
  // Runs on mounting too, so a choice that was there from the start is reported once. After a
  // press, the parent's new id changes the outcome and the same choice is reported a second time,
  // so `onCompletion` must bear repeats.
  useEffect(() => {
    if (outcome) reportGiven();
  }, [outcome]);

  function toggle(row: InsuranceRow) {
    // Pressing the ticked row unticks it; pressing another row replaces the choice.
    const next = row.id === selectedId ? undefined : row;
    setSelectedId(next?.id ?? '');
    report(next);
  }

  // Has to come after the hooks, so that the effect can still tell the parent that its choice is
  // gone.
  if (rows.length === 0) return null;
  // The backdrop is absolute and comes first, so the header and the offers lie over it and are not
  // moved by it.
  return (
    <View style={[rowStyles.card, styles.card, props.extraStyle]}>
      <LinearGradient aria-hidden colors={['#FFE6D2', CommonWhite]} style={styles.backdrop}>
        <ShieldCheck size={64} color="#FFD3B0" strokeWidth={1.2} />
      </LinearGradient>
      <View style={styles.header}>
        <RowLabel
          title="交易安全险"
          lines={1}
          titleStyle={styles.title}
          onTips={() => props.tapTipsIcon?.()}
        />
      </View>
      {rows.map((row) => (
        <Offer key={row.id} row={row} isSelected={row.id === selectedId} onPress={() => toggle(row)} />
      ))}
      <Text style={rowStyles.description}>
        投保表示同意
        <InlineLink onPress={() => props.tapInsuranceNotice?.()} style={rowStyles.tips}>
          《交易安全险须知》
        </InlineLink>
        为保您权益安全记录操作。
      </Text>
    </View>
  );
}

/**
 * The whole offer is one checkbox, read out as its name and premium. Without a discount there is
 * no badge and no struck price, and an empty remark leaves out its strip.
 */
function Offer({
  row,
  isSelected,
  onPress,
}: {
  row: InsuranceRow;
  isSelected: boolean;
  onPress: () => void;
}) {
  const { name, premium, discount, remark } = row;
  return (
    <Touchable
      label={`${name} ${premium}元`}
      role="checkbox"
      aria-checked={isSelected}
      onPress={onPress}
      style={styles.offer}
    >
      <View style={styles.offerLine}>
        <CheckMark checked={isSelected} size={16} />
        <Text numberOfLines={2} style={[rowStyles.text, styles.name]}>
          {name}
        </Text>
        {discount && <Text style={styles.badge}>{discount.badge}</Text>}
        <View style={styles.prices}>
          <Text style={styles.yuan}>
            {'¥ '}
            <Text style={styles.premium}>{premium}</Text>
          </Text>
          {discount && <Text style={styles.struck}>{`¥${discount.before}`}</Text>}
        </View>
      </View>
      {remark !== '' && (
        <HtmlView
          html={remark}
          numberOfLines={1}
          textStyle={styles.remarkText}
          linkStyle={styles.remarkLink}
          style={styles.remark}
        />
      )}
    </Touchable>
  );
}

/**
 * The remark takes no pointer events, so a press on it, even on a link, counts as a press on the
 * offer.
 */
const styles = StyleSheet.create({
  card: { gap: 10, paddingVertical: space.md, overflow: 'hidden' },
  backdrop: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 72,
    alignItems: 'flex-end',
    paddingRight: space.lg,
  },
  header: { height: 26, flexDirection: 'row' },
  title: { fontSize: fontSize.label, fontWeight: '600' },
  offer: { borderRadius: radius.md, backgroundColor: CommonLineColor, overflow: 'hidden' },
  offerLine: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: space.md,
  },
  name: { flex: 1 },
  badge: {
    paddingHorizontal: space.xs,
    borderRadius: radius.xs,
    backgroundColor: CommonFF3636,
    overflow: 'hidden',
    fontSize: fontSize.tiny,
    lineHeight: 16,
    color: CommonWhite,
  },
  prices: { alignItems: 'flex-end' },
  yuan: { ...priceFont, fontSize: fontSize.caption, color: ThemeColor },
  premium: { fontSize: fontSize.heading },
  struck: { fontSize: fontSize.tiny, color: CommonLightGrayColor, textDecorationLine: 'line-through' },
  remark: {
    height: 24,
    paddingHorizontal: space.md,
    backgroundColor: themeTint,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  remarkText: { fontSize: fontSize.caption, lineHeight: 24, color: ThemeColor },
  remarkLink: { color: ThemeColor, textDecorationLine: 'underline', textDecorationColor: ThemeColor },
});
