import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { CommonF7F8FC, CommonLightGrayColor, CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import type { Bar, RowAction } from './bars';

const PRIMARY: RowAction[] = ['pay', 'confirmReceipt', 'editForm'];

export function BottomView({ bar, onPress }: { bar: Bar; onPress: (action: RowAction) => void }) {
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
              <Button
                key={kind}
                label={label}
                size="small"
                variant={PRIMARY.includes(kind) ? 'outline' : 'neutral'}
                onPress={() => onPress(kind)}
                style={styles.button}
                textStyle={!PRIMARY.includes(kind) && styles.greyText}
              />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { marginTop: 20, gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 10 },
  // Four of them fit the narrowest phones only by shrinking.
  button: {
    width: 72,
    height: 30,
    flexShrink: 1,
    paddingHorizontal: 0,
    borderWidth: StyleSheet.hairlineWidth,
  },
  greyText: { fontWeight: '400', color: CommonSubTitleGrayColor },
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
