import { LinearGradient } from 'expo-linear-gradient';
import Store from 'lucide-react-native/icons/store';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { MerchantInfo } from '#/core/api/merchant/merchantInfo';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

interface WelcomeProps {
  info: MerchantInfo;
  /** Set it if the merchant could not be loaded. Shows a retry button in place of the kind. */
  onRetry?: () => void;
}

/** The merchant's logo, name and kind, drawn as a shop sign. */
export function Welcome({ info: { Logo, Name = '', MerchantType }, onRetry }: WelcomeProps) {
  return (
    <LinearGradient
      colors={['#F2600C', ThemeColor, '#FFB24D']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[CommonStyle.viewRow, styles.sign]}
    >
      <View aria-hidden style={styles.shop}>
        <Store size={116} color={CommonWhite} strokeWidth={1.2} />
      </View>
      <View style={styles.ring}>
        <Picture uri={Logo} fallback={<Store size={26} color={ThemeColor} />} style={styles.logo} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {Name}，欢迎您！
        </Text>
        {onRetry ? (
          <Button label="重新加载" size="small" variant="soft" onPress={onRetry} style={styles.retry} />
        ) : (
          <Text numberOfLines={1} style={styles.kind}>
            {MerchantType}
          </Text>
        )}
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  sign: {
    gap: space.md,
    minHeight: 104,
    marginTop: space.sm,
    marginHorizontal: space.md,
    padding: space.lg,
    borderRadius: radius.lg,
    overflow: 'hidden',
  },
  shop: { position: 'absolute', right: -12, bottom: -22, opacity: 0.16 },
  ring: { padding: 2, borderRadius: radius.pill, backgroundColor: 'rgba(255,255,255,0.6)' },
  logo: { width: 56, height: 56, borderRadius: 28, backgroundColor: CommonWhite },
  texts: { flex: 1, alignItems: 'flex-start', gap: 6 },
  name: { fontSize: fontSize.heading, lineHeight: 25, fontWeight: '600', color: CommonWhite },
  kind: { fontSize: fontSize.note, color: CommonWhite, opacity: 0.9 },
  retry: { marginTop: space.xxs },
});
