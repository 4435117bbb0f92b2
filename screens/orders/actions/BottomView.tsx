import { StyleSheet, Text, View } from 'react-native';
import { CardButton } from '#/components/order/card/CardButton';
import { CommonF7F8FC, CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import type { Bar, RowAction } from './bars';

const PRIMARY: RowAction[] = ['pay', 'confirmReceipt', 'editForm'];

interface BottomViewProps {
  bar: Bar;
  /** Resolves once the action has ended. Until then its button shows a spinner. */
  onPress: (action: RowAction) => unknown;
}

export function BottomView({ bar, onPress }: BottomViewProps) {
  if (bar.length === 0) return null;
  return (
    <View style={styles.bar}>
      {bar.map((row) => (
        <View key={row[0]?.kind} style={styles.row}>
          {row.map(({ kind, label }) =>
            kind === 'cancelledUnpaid' ? (
              <Text key={kind} style={styles.label}>
                {label}
              </Text>
            ) : (
              <ActionButton key={kind} kind={kind} label={label} onPress={onPress} />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

interface ActionButtonProps extends Pick<BottomViewProps, 'onPress'> {
  kind: RowAction;
  label: string;
}

function ActionButton({ kind, label, onPress }: ActionButtonProps) {
  const act = useSubmitLock(() => onPress(kind));
  return (
    <CardButton
      label={label}
      tone={PRIMARY.includes(kind) ? 'theme' : 'grey'}
      busy={act.busy}
      onPress={act}
    />
  );
}

const styles = StyleSheet.create({
  bar: { marginTop: 20, gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 10 },
  label: {
    flex: 1,
    paddingHorizontal: space.sm,
    borderRadius: radius.xs,
    backgroundColor: CommonF7F8FC,
    color: CommonLightGrayColor,
    fontSize: fontSize.caption,
    lineHeight: 24,
    overflow: 'hidden',
  },
});
