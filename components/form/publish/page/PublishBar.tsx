import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Touchable } from '#/components/controls/Touchable';
import type { PublishForm } from '#/components/form/publish/usePublishForm';
import { Arrow } from '#/components/form/rows/rowParts';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { Price } from '#/components/goods/Price';
import { BottomBar } from '#/components/layout/BottomBar';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { saveNumber } from '#/core/money/format';
import { keepFieldFocus } from '#/core/platform/keyboard';
import { AgreementLine } from './AgreementLine';
import { useDepositDue } from './useDepositDue';

const THROTTLE_MS = 1000;

interface PublishBarProps {
  form: PublishForm;
  income?: string;
  showsDetail: boolean;
  setShowsDetail: (shows: boolean) => void;
}

/** The foot of the form: the consent, what the seller will get, and the button that publishes. */
export function PublishBar({ form, income, showsDetail, setShowsDetail }: PublishBarProps) {
  const deposit = useDepositDue(form);
  const publish = useThrottledPress(() => {
    setShowsDetail(false);
    void form.submit();
  }, THROTTLE_MS);

  return (
    <BottomBar above={<AgreementLine form={form} onRead={() => setShowsDetail(false)} />} style={styles.bar}>
      <View style={styles.income}>
        <Text style={CommonStyle.text12LightStyle}>预估收入：</Text>
        <View style={styles.amount}>
          {income === undefined ? <Text style={styles.unknown}>--</Text> : <Price amount={income} />}
          <Touchable
            label="明细"
            aria-expanded={showsDetail}
            hitSlop={12}
            onPress={() => setShowsDetail(!showsDetail)}
            style={styles.detail}
          >
            <Text style={rowStyles.tips}>明细</Text>
            <Arrow to={showsDetail ? 'down' : 'up'} size={14} color={ThemeColor} />
          </Touchable>
        </View>
      </View>
      {/* Keeps the focus in the field, since leaving it corrects the amount. The press must check what was typed. */}
      <View {...keepFieldFocus}>
        <Button
          label={deposit > 0 ? `支付押金¥${saveNumber(deposit, 2)}` : '确认发布'}
          disabled={form.status !== 'ready'}
          busy={form.isBusy}
          onPress={publish}
          style={styles.button}
        />
      </View>
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  bar: { justifyContent: 'space-between' },
  income: { flexShrink: 1 },
  // On a narrow phone a large sum sends the link to a line of its own.
  amount: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.xs },
  unknown: { fontSize: fontSize.heading, color: ThemeColor },
  detail: { flexDirection: 'row', alignItems: 'center' },
  button: { minWidth: 148 },
});
