import { LinearGradient } from 'expo-linear-gradient';
import Search from 'lucide-react-native/icons/search';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/controls/Button';
import { ClearableField } from '#/components/inputs/ClearableField';
import { CommonF7F8FC, CommonLightGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { fontSize, goodsGradient, radius, shadow, space } from '#/core/constants/theme';
import { useDraft } from '#/core/hooks/useDraft';
import type { ScreenProps } from '#/core/navigation/routes';
import { RechargeArt } from './RechargeArt';
import { useAccountCheck } from './useAccountCheck';

export function FirstChargeVerification({ route }: ScreenProps<'FirstChargeVerification'>) {
  const { top } = useSafeAreaInsets();
  const [account, setAccount] = useDraft(route.params?.account ?? '');
  const sureClick = useAccountCheck(account);
  const isEmpty = account === '';

  return (
    <LinearGradient
      colors={['#FFCFA6', '#FFEEDF', CommonF7F8FC]}
      locations={[0, 0.35, 0.7]}
      style={styles.fill}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.page, { paddingTop: top + topBarHeight }]}
      >
        <View style={styles.hero}>
          <View role="heading" style={styles.fill}>
            <Text style={styles.title}>首充号</Text>
            <Text style={[styles.title, styles.accent]}>续充验证</Text>
          </View>
          <RechargeArt />
        </View>
        <View style={styles.card}>
          <View style={styles.inputRow}>
            <Search size={18} color={CommonLightGrayColor} />
            <ClearableField
              clears="always"
              label="首充账号"
              placeholder="请输入首充账号"
              maxLength={22}
              returnKeyType="go"
              value={account}
              onChangeText={setAccount}
              onSubmitEditing={isEmpty ? undefined : () => sureClick()}
              style={styles.input}
            />
          </View>
          <Button
            label="立即验证"
            gradient={goodsGradient}
            disabled={isEmpty}
            busy={sureClick.busy}
            onPress={sureClick}
          />
          <Text style={styles.note}>仅支持在本平台购买的首充号</Text>
        </View>
      </ScrollView>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { padding: space.lg },
  hero: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.md, paddingBottom: space.lg },
  title: { fontSize: 30, lineHeight: 40, fontWeight: '900', color: '#5A2A00' },
  accent: { color: ThemeColor },
  card: {
    gap: 20,
    padding: 20,
    borderRadius: radius.xl,
    backgroundColor: CommonWhite,
    boxShadow: shadow.card,
  },
  inputRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 48,
    paddingLeft: space.lg,
    paddingRight: space.sm,
    borderRadius: radius.pill,
    backgroundColor: CommonF7F8FC,
  },
  input: { fontSize: fontSize.label },
  note: { fontSize: fontSize.caption, color: CommonLightGrayColor, textAlign: 'center' },
});
