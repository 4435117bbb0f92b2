import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { AppealStatus, type ApplyResultRow } from '#/core/api/exception/appeals';
import {
  CommonDanBaoColor,
  CommonF7F8FC,
  CommonFF3636,
  CommonLightGrayColor,
  CommonSubTitleGrayColor,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

interface ResultRowProps {
  appeal: ApplyResultRow;
  isOpen: boolean;
  onFold: () => void;
}

/** One appeal. The answer to a refused one unfolds below it. */
export function ResultRow({ appeal, isOpen, onFold }: ResultRowProps) {
  const status = String(appeal.Status);
  const isPending = status === String(AppealStatus.Pending);
  const Arrow = isOpen ? ChevronUp : ChevronDown;

  function outcome() {
    if (isPending) return null;
    if (status === String(AppealStatus.Granted)) return <Text style={styles.granted}>处理成功</Text>;
    if (status !== String(AppealStatus.Refused)) return <Text style={styles.refused}>处理失败</Text>;
    return (
      <Touchable
        label="处理失败"
        aria-expanded={isOpen}
        hitSlop={12}
        onPress={onFold}
        style={[CommonStyle.viewRow, styles.fold]}
      >
        <Text style={styles.refused}>处理失败</Text>
        <Arrow size={14} color={CommonFF3636} />
      </Touchable>
    );
  }

  return (
    <View style={styles.row}>
      <View style={[CommonStyle.viewRowBetween, styles.line]}>
        <Text style={[CommonStyle.text15DefaultStyle, styles.kind]}>{appeal.ExceptionType}</Text>
        <Text style={[styles.state, isPending && styles.pending]}>{isPending ? '未处理' : '已处理'}</Text>
      </View>
      <View style={[CommonStyle.viewRowBetween, styles.line]}>
        <Text style={[CommonStyle.text12LightStyle, styles.time]}>{appeal.CreateTime}</Text>
        {outcome()}
      </View>
      {isOpen && <Text style={styles.answer}>{appeal.Result}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.sm, paddingHorizontal: space.lg, paddingVertical: 14 },
  line: { gap: space.md },
  kind: { flex: 1, lineHeight: 22 },
  state: { fontSize: fontSize.note, lineHeight: 22, color: CommonLightGrayColor },
  pending: { color: ThemeColor },
  time: { lineHeight: 18 },
  fold: { gap: space.xxs },
  granted: { fontSize: fontSize.caption, lineHeight: 18, color: CommonDanBaoColor },
  refused: { fontSize: fontSize.caption, lineHeight: 18, color: CommonFF3636 },
  answer: {
    padding: space.md,
    borderRadius: radius.md,
    fontSize: fontSize.note,
    lineHeight: 20,
    color: CommonSubTitleGrayColor,
    backgroundColor: CommonF7F8FC,
    overflow: 'hidden',
  },
});
