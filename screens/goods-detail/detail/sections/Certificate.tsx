import Award from 'lucide-react-native/icons/award';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '#/components/picture/Picture';
import type { ReportItem, VerificationReport } from '#/core/api/goods/shopDetail';
import { CommonSubTitleGrayColor, CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { handleImageUrl } from '#/core/text/addresses';

const GOLD = '#D9A85B';
const RULE = '#F1E3CB';
const CORNERS = [
  { top: 6, left: 6, borderTopWidth: 2, borderLeftWidth: 2 },
  { top: 6, right: 6, borderTopWidth: 2, borderRightWidth: 2 },
  { bottom: 6, left: 6, borderBottomWidth: 2, borderLeftWidth: 2 },
  { bottom: 6, right: 6, borderBottomWidth: 2, borderRightWidth: 2 },
];

interface CertificateProps {
  checks: ReportItem[];
  inspector: VerificationReport['KefuInfo'];
}

export function Certificate({ checks, inspector }: CertificateProps) {
  return (
    <View style={styles.paper}>
      {CORNERS.map((corner, index) => (
        <View key={index} style={[styles.corner, corner]} />
      ))}
      <View style={styles.head}>
        <Award size={36} strokeWidth={1.5} color={GOLD} fill="#FBE9C6" />
        <Text style={styles.title}>账号安全验证报告</Text>
        <Text style={styles.note}>{`客服对该账号完成${checks.length}项安全验证`}</Text>
      </View>
      {checks.map(({ Name, CheckedValues }, index) => (
        <View key={index} style={styles.line}>
          <Text style={styles.check}>{Name}</Text>
          <View style={styles.results}>
            {CheckedValues?.map((text, place) => (
              <View key={place} style={styles.result}>
                <Text style={styles.resultText}>{text}</Text>
                <ResultMark text={text} />
              </View>
            ))}
          </View>
        </View>
      ))}
      <View style={[styles.line, styles.inspector]}>
        <Picture uri={handleImageUrl(inspector?.Avatar)} style={styles.avatar} />
        <Fact name="验证客服" value={inspector?.NickName} givesWay />
        <Fact name="验证时间" value={inspector?.VerificationTime} />
      </View>
    </View>
  );
}

/** Ticks or crosses a result by its first character. Other results get no mark. */
function ResultMark({ text }: { text: string }) {
  if (/^[已可]/.test(text)) return <CircleCheck size={17} color={CommonWhite} fill="#1FBF75" />;
  if (/^[不未]/.test(text)) return <CircleX size={17} color={CommonWhite} fill="#FF5C3C" />;
  return null;
}

interface FactProps {
  name: string;
  value: string | undefined;
  /** Whether to shorten this fact if two don't fit side by side. */
  givesWay?: boolean;
}

function Fact({ name, value, givesWay }: FactProps) {
  return (
    <View style={[styles.fact, givesWay && styles.givingWay]}>
      <Text style={styles.note}>{name}</Text>
      <Text numberOfLines={1} style={styles.factValue}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  paper: {
    paddingHorizontal: space.lg,
    paddingVertical: space.sm,
    borderWidth: 1,
    borderColor: RULE,
    borderRadius: radius.md,
    backgroundColor: '#FFFBF3',
  },
  corner: { position: 'absolute', width: 14, height: 14, borderColor: GOLD },
  head: { alignItems: 'center', gap: space.xs, paddingTop: space.sm, paddingBottom: space.lg },
  title: { fontSize: fontSize.heading, fontWeight: '800', letterSpacing: 1, color: '#7A4E12' },
  note: { fontSize: fontSize.caption, color: '#A38252' },
  line: { flexDirection: 'row', gap: space.md, paddingVertical: 11, borderTopWidth: 1, borderTopColor: RULE },
  check: { maxWidth: '45%', fontSize: fontSize.note, color: CommonSubTitleGrayColor },
  results: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: space.sm },
  result: { flexDirection: 'row', alignItems: 'center', gap: space.xxs, maxWidth: '100%' },
  resultText: { flexShrink: 1, fontSize: fontSize.note, fontWeight: '500', color: CommonTitleGrayColor },
  inspector: { alignItems: 'center', gap: space.sm },
  avatar: { width: 36, height: 36, borderRadius: radius.pill },
  fact: { flexGrow: 1, gap: space.xxs },
  givingWay: { flexShrink: 1 },
  factValue: { fontSize: fontSize.caption, color: CommonTitleGrayColor },
});
