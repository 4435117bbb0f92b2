import { LinearGradient } from 'expo-linear-gradient';
import type { LucideIcon } from 'lucide-react-native';
import Handshake from 'lucide-react-native/icons/handshake';
import Headset from 'lucide-react-native/icons/headset';
import UserRoundCheck from 'lucide-react-native/icons/user-round-check';
import { StyleSheet, Text, View } from 'react-native';
import { OrderDealType } from '#/core/api/order/codes';
import { CommonF7F8FC, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

const UNDER_CARD = 50;

interface Band {
  title: string;
  icon: LucideIcon;
  color: string;
  tint: string;
}

const SELLER_DELIVERY: Band = { title: '卖家发货', icon: Handshake, color: '#0B8F6B', tint: '#BFF0DF' };

const BANDS: Partial<Record<number, Band>> = {
  [OrderDealType.ServiceDelivery]: { title: '客服代发', icon: Headset, color: '#1271C4', tint: '#C2E2FF' },
  [OrderDealType.SellerDelivery]: SELLER_DELIVERY,
  // Goods that sellers deliver directly are published with the mall's deal type.
  [OrderDealType.Mall]: SELLER_DELIVERY,
  [OrderDealType.Account]: { title: '账号交易', icon: UserRoundCheck, color: '#C8431F', tint: '#FFD5C7' },
};

interface DealTypeBandProps {
  dealType: number;
  /** The top of the game card, which covers the lower end of the band. */
  cardTop: number;
}

/** The picture behind the game card, which tells how the goods will be traded. */
export function DealTypeBand({ dealType, cardTop }: DealTypeBandProps) {
  const band = BANDS[dealType];
  if (!band) return null;
  const { title, icon: Icon, color, tint } = band;
  return (
    <LinearGradient colors={[tint, CommonF7F8FC]} style={[styles.band, { height: cardTop + UNDER_CARD }]}>
      <View style={styles.foot}>
        <View aria-hidden style={[styles.badge, { backgroundColor: color }]}>
          <Icon size={18} color={CommonWhite} strokeWidth={2} />
        </View>
        <Text style={[styles.title, { color }]}>{title}</Text>
      </View>
      <View aria-hidden style={styles.watermark}>
        <Icon size={110} color={color} strokeWidth={1.2} />
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  foot: {
    position: 'absolute',
    left: space.xl,
    bottom: UNDER_CARD + space.md,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
  },
  badge: { padding: 6, borderRadius: radius.pill },
  title: { fontSize: fontSize.display, fontWeight: '700' },
  watermark: { position: 'absolute', right: space.lg, bottom: UNDER_CARD - 14, opacity: 0.14 },
});
