import { LinearGradient } from 'expo-linear-gradient';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonLightGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import type { Guarantee } from '#/screens/goods-detail/detail/facts';
import { GuaranteeDialog } from './GuaranteeDialog';

export function GuaranteeStrip({ guarantees }: { guarantees: Guarantee[] }) {
  const [isOpen, setOpen] = useState(false);
  if (guarantees.length === 0) return null;
  const isAlone = guarantees.length === 1;

  return (
    <LinearGradient colors={['#FFE6CF', CommonWhite]} locations={[0, 0.7]} style={styles.strip}>
      <View style={styles.head}>
        <ShieldCheck size={20} color={CommonWhite} fill={ThemeColor} />
        <Text style={styles.title}>服务保障</Text>
        <Text style={styles.motto}>平台担保 放心交易</Text>
      </View>
      <Touchable label="查看服务保障" onPress={() => setOpen(true)} style={styles.row}>
        <View style={[styles.list, !isAlone && styles.wrapping]}>
          {guarantees.map(({ code, name }) => (
            <View key={code} style={styles.guarantee}>
              <CircleCheck size={13} color={ThemeColor} />
              <Text style={styles.name}>{name}</Text>
            </View>
          ))}
          {isAlone && (
            <Text numberOfLines={1} style={styles.describe}>
              {guarantees[0]?.describe}
            </Text>
          )}
        </View>
        <ChevronRight size={16} color={CommonLightGrayColor} />
      </Touchable>
      <GuaranteeDialog visible={isOpen} guarantees={guarantees} onClose={() => setOpen(false)} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  strip: {
    marginTop: space.md,
    marginHorizontal: space.md,
    borderWidth: 1,
    borderColor: CommonWhite,
    borderRadius: radius.lg,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingTop: 10,
    paddingHorizontal: space.sm,
  },
  title: { fontSize: fontSize.body, fontWeight: '800', color: '#7A3A00' },
  motto: { marginLeft: space.xs, fontSize: 11, color: '#A8733F' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs, padding: space.md, paddingTop: space.sm },
  list: { flex: 1, flexDirection: 'row', alignItems: 'center', columnGap: space.sm, rowGap: 6 },
  wrapping: { flexWrap: 'wrap' },
  guarantee: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
  name: { fontSize: fontSize.caption, color: ThemeColor },
  describe: { flex: 1, fontSize: fontSize.caption, color: CommonLightGrayColor },
});
