import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Picture } from '#/components/picture/Picture';
import type { SellerInfo } from '#/core/api/goods/sellerShop';
import { CommonSubTitleGrayColor, CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { mathRound } from '#/core/money/format';
import { handleImageUrl } from '#/core/text/addresses';
import { CreditIcons } from './CreditIcons';

interface SellerInfoCardProps {
  /** An empty record draws the card without icons; null draws nothing. */
  sellerInfo: SellerInfo | null | undefined;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The seller of a goods item in one line: avatar, credit level and deal rate. */
export function SellerInfoCard({ sellerInfo, containerStyle }: SellerInfoCardProps) {
  if (!sellerInfo) return null;
  const avatar = handleImageUrl(sellerInfo.SellerAvatar);

  return (
    <LinearGradient
      colors={['#FFEEDD', CommonWhite]}
      start={{ x: 0, y: 0 }}
      end={{ x: 0.7, y: 1 }}
      style={[styles.card, containerStyle]}
    >
      {avatar && <Picture uri={avatar} label="卖家头像" style={styles.avatar} />}
      <View style={styles.fact}>
        <Text style={styles.label}>卖家信誉：</Text>
        <CreditIcons points={Number(sellerInfo.SellerReputation)} />
      </View>
      <View style={styles.divider} />
      <View style={[styles.fact, styles.last]}>
        <Text style={styles.label}>成交率：</Text>
        <Text style={styles.rate}>{`${mathRound(sellerInfo.SelfdataRate, 1)}%`}</Text>
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 56,
    marginHorizontal: space.md,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: CommonWhite,
    borderRadius: radius.lg,
  },
  avatar: { width: 32, height: 32, borderRadius: radius.pill },
  fact: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  last: { justifyContent: 'flex-end' },
  label: { fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
  rate: { fontSize: fontSize.caption, fontWeight: '700', color: CommonTitleGrayColor },
  divider: { width: 1, height: 14, backgroundColor: '#E9E1DA' },
});
