import { StyleSheet, Text, View } from 'react-native';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { OrderProgressEntry } from '#/core/api/order/orders';
import { CommonCCCCCC, CommonPlateGrayColor, ThemeColor } from '#/core/constants/colors';
import { space, themeTint } from '#/core/constants/theme';

const LINE_HEIGHT = 20;
const DOT = 8;

/** The order's steps, the latest first. */
export function ProgressTimeline({ entries = [] }: { entries?: OrderProgressEntry[] }) {
  if (entries.length === 0) return null;
  return (
    <Card title="订单进度">
      <View role="list" style={styles.list}>
        {entries.map((entry, index) => {
          const isLatest = index === 0;
          return (
            <View key={`${entry.RecordTime} ${index}`} role="listitem" style={styles.step}>
              {index < entries.length - 1 && <View style={styles.line} />}
              <View style={[styles.dot, isLatest && styles.latestDot]} />
              <View style={styles.texts}>
                <Text
                  style={[
                    isLatest ? CommonStyle.text13BoldDefaultStyle : CommonStyle.text13LightGraryStyle,
                    styles.text,
                  ]}
                >
                  {entry.RecordContent}
                </Text>
                <Text style={CommonStyle.text12LightStyle}>{entry.RecordTime}</Text>
              </View>
            </View>
          );
        })}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: space.xs, paddingLeft: space.xs, marginBottom: -space.sm },
  step: { flexDirection: 'row', gap: space.md },
  // Runs from this step's dot to the next one's.
  line: {
    position: 'absolute',
    top: LINE_HEIGHT / 2,
    bottom: -LINE_HEIGHT / 2,
    left: (DOT - 1) / 2,
    width: 1,
    backgroundColor: CommonPlateGrayColor,
  },
  dot: {
    width: DOT,
    height: DOT,
    marginTop: (LINE_HEIGHT - DOT) / 2,
    borderRadius: DOT / 2,
    backgroundColor: CommonCCCCCC,
  },
  latestDot: { backgroundColor: ThemeColor, boxShadow: `0 0 0 4px ${themeTint}` },
  texts: { flex: 1, gap: space.xxs, paddingBottom: 14 },
  text: { lineHeight: LINE_HEIGHT },
});
