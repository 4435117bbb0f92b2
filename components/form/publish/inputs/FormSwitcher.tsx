import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Switch } from '#/components/controls/Switch';
import { FormLine } from '#/components/form/rows/FormLine';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { CommonSubTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, primaryGradient, radius, space } from '#/core/constants/theme';
import { useDraft } from '#/core/hooks/useDraft';
import { mathRound } from '#/core/money/format';

const BANNER_OVERLAP = 10;

interface FormSwitcherProps {
  title: string;
  open?: boolean;
  /** Locks the switch on. */
  forceState?: boolean;
  editable?: boolean;
  /** The deposit for each item. */
  deposit?: number;
  /** A fee of 0 is announced in a banner. */
  serviceFee?: number;
  showTipsIcon?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
  switcherChanged?: (on: boolean) => void;
  tapDefaultTips?: () => void;
}

/** A trade option that a seller switches on or off. */
export function FormSwitcher(props: FormSwitcherProps) {
  const { title, forceState = false, editable = true, deposit, extraStyle } = props;
  const [isOn, setOn] = useDraft(props.open ?? false);
  const isFree = props.serviceFee === 0;

  return (
    <View>
      {isFree && (
        <View style={[styles.banner, extraStyle]}>
          <LinearGradient
            colors={primaryGradient}
            start={{ x: 0, y: 0.5 }}
            end={{ x: 1, y: 0.5 }}
            style={styles.badge}
          >
            <Text style={styles.badgeText}>免费</Text>
          </LinearGradient>
          <Text style={rowStyles.tips}>该游戏提供免费截图服务</Text>
        </View>
      )}
      <FormLine
        title={title}
        titleStyle={rowStyles.medium}
        onTips={props.showTipsIcon && (() => props.tapDefaultTips?.())}
        style={[rowStyles.card, extraStyle]}
      >
        <View style={rowStyles.valueSide}>
          {deposit ? (
            <Text style={styles.deposit}>
              押金<Text style={styles.amount}>{mathRound(deposit, 2)}</Text>元/件
            </Text>
          ) : null}
          <Switch
            label={title}
            size="small"
            value={forceState || isOn}
            disabled={forceState || !editable}
            onValueChange={(on) => {
              setOn(on);
              props.switcherChanged?.(on);
            }}
            style={!editable && styles.readOnly}
          />
        </View>
      </FormLine>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginBottom: -BANNER_OVERLAP,
    paddingTop: 6,
    paddingBottom: 6 + BANNER_OVERLAP,
    paddingHorizontal: space.md,
    borderTopLeftRadius: radius.lg,
    borderTopRightRadius: radius.lg,
    backgroundColor: '#FEEBDD',
  },
  badge: { paddingHorizontal: 5, paddingVertical: 1, borderRadius: radius.xs },
  badgeText: { fontSize: fontSize.tiny, fontWeight: '600', color: CommonWhite },
  deposit: { marginRight: 6, fontSize: fontSize.note, color: CommonSubTitleGrayColor },
  amount: { color: ThemeColor },
  readOnly: { opacity: 0.6 },
});
