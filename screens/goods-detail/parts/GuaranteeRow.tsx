import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { StyleSheet, Text, View } from 'react-native';
import { CommonSubTitleGrayColor, CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space, themeTint } from '#/core/constants/theme';

export function GuaranteeRow({ name, describe }: { name: string; describe: string }) {
  return (
    <View style={styles.row}>
      <ShieldCheck size={20} color={ThemeColor} fill={themeTint} />
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.describe}>{describe}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.sm },
  texts: { flex: 1, gap: space.xs },
  name: { fontSize: fontSize.label, fontWeight: '600', lineHeight: 20, color: CommonTitleGrayColor },
  describe: { fontSize: fontSize.note, lineHeight: 20, color: CommonSubTitleGrayColor },
});
